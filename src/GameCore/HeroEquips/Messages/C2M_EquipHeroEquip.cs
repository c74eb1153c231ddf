/*
 * Asks HeroEquipRules.Equip to put a piece on a hero.
 */
using Norv.Network.Protocols;

namespace GameCore.HeroEquipsGameCore;

public class C2M_EquipHeroEquip : ProtocolBase
{
    public Guid HeroId;
    public HeroEquipData? equipData;
}
