/*
 * Answers C2M_EquipHeroEquip; HeroEquipRules.Equip fills the hero and the piece only on success.
 */
using GameCore.HerosGameCore;
using Norv.Network.Protocols;

namespace GameCore.HeroEquipsGameCore;

public class M2C_EquipHeroEquip : ProtocolBase
{
    public byte cResult;
    public HeroData? UpdateHero;
    public HeroEquipData? UpdateEquipData;

    /// <summary>
    /// Reads and writes cResult, so the two cannot disagree; the cast fits because Result is a
    /// byte.
    /// </summary>
    public Result result
    {
        get => (Result)cResult;
        set => cResult = (byte)value;
    }

    public enum Result : byte
    {
        FAIL = 0,
        HeroError = 1,
        HeroSettingError = 2,
        EquipCombineSettingError = 3,
        EquipCombineDataError = 4,
        NowEquipSettingError = 5,
        NotFindedTargetEquipCombine = 6,
        SUCCESS = 7,
    }
}
