/*
 * Carries the outcome of raising a hero's skill, with nullable hero data.
 */
using Norv.Network.Protocols;

namespace GameCore.HerosGameCore;

public class M2C_StrengthenHeroSkill : ProtocolBase
{
    public Result result;
    public HeroData? Data;

    public enum Result : byte
    {
        /// <summary>
        /// Unlike in M2C_ExceedHero, 0 is a failure here, so success has to be set explicitly.
        /// </summary>
        NoHero = 0,
        NoHeroSetting = 1,
        GroupOfSkillError = 2,
        SkillSettingError = 3,
        SkillLvMax = 4,
        ExpSettingError = 5,
        CostDataError = 6,
        CostItemSettingError = 7,
        ItemNotEnough = 8,
        MoneyNotEnough = 9,
        SUCCESS = 10,
    }
}
