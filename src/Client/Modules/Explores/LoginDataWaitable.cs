/*
 * Names ExploreManager as the manager whose login data is awaited.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.Explores;

public class LoginDataWaitable(ExploreManager manager) : LoginDataWaitableBase(manager);
