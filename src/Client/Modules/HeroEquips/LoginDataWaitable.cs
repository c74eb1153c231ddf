/*
 * Names HeroEquipManager as the manager whose login data is awaited.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.HeroEquips;

public class LoginDataWaitable(HeroEquipManager equips) : LoginDataWaitableBase(equips);
