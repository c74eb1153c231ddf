/*
 * Names HeroFragManager as the manager whose login data is awaited.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.HeroFrags;

public class LoginDataWaitable(HeroFragManager frags) : LoginDataWaitableBase(frags);
