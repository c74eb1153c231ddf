/*
 * Names HeroManager as the manager whose login data is awaited.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.Heros;

public class LoginDataWaitable(HeroManager heros) : LoginDataWaitableBase(heros);
