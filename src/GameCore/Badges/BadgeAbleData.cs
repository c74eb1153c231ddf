/*
 * Stores one ability of a badge as bytes and a float, and defines the enums that those bytes are
 * cast to and from. BadgeAttachment draws attached abilities into it, and BadgeBonus sums them up.
 */
using Norv.Network.Protocols;

namespace GameCore.BadgesGameCore;

/// <summary>One ability of a badge.</summary>
public partial class BadgeAbleData : ProtocolBase
{
    public Guid BadgeId;
    public byte ableClass;
    public byte ableType;
    public byte valueGroup;
    /// <summary>
    /// BadgeBonus multiplies this by a factor of the value group; abilities that count, such as
    /// AddRapLimit, add 1 there whatever it holds.
    /// </summary>
    public float Value;
    public DateTime CreateTime;

    /// <summary>
    /// The setting's enum runs one lower, having no None: Atk, 2, becomes 1. On false mainType is
    /// 0, which is also what Hp gives, so check the result first.
    /// </summary>
    public static bool DataAbleTransToSettingAble(AbleType ableType, out BadgeMainAbleSetting.AbleType mainType)
    {
        var isMain = ableType is >= AbleType.Hp and <= AbleType.MagicDef;
        mainType = isMain ? (BadgeMainAbleSetting.AbleType)(ableType - 1) : default;
        return isMain;
    }

    public static bool SettingAbleTransToDataAble(BadgeMainAbleSetting.AbleType mainType, out AbleType ableType)
    {
        var isMain = mainType <= BadgeMainAbleSetting.AbleType.MagicDef;
        ableType = isMain ? (AbleType)(mainType + 1) : default;
        return isMain;
    }

    public enum AbleClass : byte
    {
        Main = 0,
        Attach = 1,
    }

    public enum AbleType : byte
    {
        None = 0,
        Hp = 1,
        Atk = 2,
        PhysicalDef = 3,
        MagicDef = 4,
        Luck = 5,
        HpPercent = 6,
        AtkPercent = 7,
        PhysicalDefPercent = 8,
        MagicDefPercent = 9,
        AddRapLimit = 10,
        AddRapRecover = 11,
        Skill1_LessCD = 12,
        Skill2_LessCD = 13,
        SpSkillSpCost = 14,
        BadgeSkill_LessCD = 15,
    }

    public enum ValueGroup : byte
    {
        None = 0,
        Small = 1,
        Medium = 2,
        Large = 3,
    }

    /// <summary>
    /// GetAttachAbleGroupProbs casts a weight's position to this enum, so the numbers must follow
    /// the order of the weights there.
    /// </summary>
    public enum AbleGroup : byte
    {
        GroupA = 0,
        GroupB = 1,
        GroupC = 2,
    }
}
