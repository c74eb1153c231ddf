/*
 * Names IAPShopPopRecordManager as the manager whose login data is awaited.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.IAPShopPopRecord;

public class LoginDataWaitable(IAPShopPopRecordManager manager) : LoginDataWaitableBase(manager);
