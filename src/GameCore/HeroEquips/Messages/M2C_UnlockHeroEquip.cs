/*
 * Answers C2M_UnlockHeroEquip; HeroEquipRules.Unlock fills the hero and the new piece only on
 * success.
 */
using GameCore.HerosGameCore;
using Norv.Network.Protocols;

namespace GameCore.HeroEquipsGameCore;

public class M2C_UnlockHeroEquip : ProtocolBase
{
    public byte cResult;
    public HeroData? UpdateHero;
    public HeroEquipData? UpdateEquipData;

    /// <summary>
    /// Keeps no value of its own but converts cResult both ways.
    /// </summary>
    public Result result
    {
        get => (Result)cResult;
        set => cResult = (byte)value;
    }

    /// <summary>
    /// The numbers differ from those of the other replies: SUCCESS is 12 here but 13 for
    /// strengthening.
    /// </summary>
    public enum Result : byte
    {
        FAIL = 0,
        HeroError = 1,
        HeroSettingError = 2,
        EquipSettingError = 3,
        EquipCombineSettingError = 4,
        EquipCombineDataError = 5,
        NowEquipSettingError = 6,
        NotFindedTargetEquipCombine = 7,
        ConditionNotAccess_costitem = 8,
        ConditionNotAccess_herolv = 9,
        ConditionNotAccess_stage = 10,
        ConditionNotAccess_useskill = 11,
        SUCCESS = 12,
    }
}
