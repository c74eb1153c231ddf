/*
 * Ties the server value manager to the shared login-wait base class.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.ServerValues;

public class LoginDataWaitable(ServerValueManager serverValues) : LoginDataWaitableBase(serverValues);
