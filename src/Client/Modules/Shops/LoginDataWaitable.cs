/*
 * Ties the shop manager to the shared login-wait base class.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.Shops;

public class LoginDataWaitable(ShopManager manager) : LoginDataWaitableBase(manager);
