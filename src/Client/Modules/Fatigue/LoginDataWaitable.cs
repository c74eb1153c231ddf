/*
 * Names FatigueManager as the manager whose login data is awaited.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.Fatigue;

public class LoginDataWaitable(FatigueManager manager) : LoginDataWaitableBase(manager);
