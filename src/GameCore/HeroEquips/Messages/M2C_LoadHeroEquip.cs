/*
 * Carries an array of equipment records, null unless set.
 */
using Norv.Network.Protocols;

namespace GameCore.HeroEquipsGameCore;

public class M2C_LoadHeroEquip : ProtocolBase
{
    public HeroEquipData[]? Datas;
}
