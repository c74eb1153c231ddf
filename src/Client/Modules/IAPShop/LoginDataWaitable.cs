/*
 * Names IAPShopManager as the manager whose login data is awaited.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.IAPShop;

public class LoginDataWaitable(IAPShopManager manager) : LoginDataWaitableBase(manager);
