/*
 * Carries changed and deleted equipment records, both empty arrays by default.
 */
using Norv.Network.Protocols;

namespace GameCore.HeroEquipsGameCore;

public class M2C_UpdateHeroEquip : ProtocolBase
{
    public HeroEquipData[] datas = [];
    public HeroEquipData[] DeleteEquipS = [];
}
