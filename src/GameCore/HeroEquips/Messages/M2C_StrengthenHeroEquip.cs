/*
 * Answers C2M_StrengthenHeroEquip; HeroEquipRules.Strengthen fills the hero and the piece only on
 * success.
 */
using GameCore.HerosGameCore;
using Norv.Network.Protocols;

namespace GameCore.HeroEquipsGameCore;

public class M2C_StrengthenHeroEquip : ProtocolBase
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
    /// FAIL is 0, so a reply whose result was not set reads as a failure.
    /// </summary>
    public enum Result : byte
    {
        FAIL = 0,
        HeroError = 1,
        HeroSettingError = 2,
        EquipCombineSettingError = 3,
        EquipCombineDataError = 4,
        NowEquipSettingError = 5,
        NextEquipSettingError = 6,
        MaterialNotEnough = 7,
        NotFindedTargetEquipCombine = 8,
        ExpSettingError = 9,
        MoneyNotEnough = 10,
        RankMax = 11,
        StepError = 12,
        SUCCESS = 13,
    }
}
