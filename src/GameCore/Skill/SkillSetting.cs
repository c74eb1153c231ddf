/*
 * Describes one level of a skill as read from skill.xml: its cost, reach, power and up to two
 * bonuses on either side of the damage. XML attributes are flat, so each bonus is spread over
 * numbered columns. OnLoadFinished gathers these into BonusData arrays and then has
 * SkillSettingCheck refuse combinations the rules don't allow. The derived properties classify the
 * skill from its columns, except IsCaptured, which depends on the gathered arrays.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.SkillGameCore;

/// <summary>One level of a skill; the levels of a skill share its group.</summary>
[XmlSettingFile("skill.xml")]
public class SkillSetting : IIndexableSettingEntry<uint>
{
    /// <summary>How many effects a skill has before its damage, and again after it.</summary>
    public const int BONUS_IF_EFFECT_LENGTH = 2;

    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("data_type")] public DataType dataType;
    /// <summary>
    /// Shared by the levels of one skill; skill fragments are stacked by it, and a skill with group
    /// 0 converts into none.
    /// </summary>
    [XmlAttribute("skill_group_id")] public uint GroupID;
    [XmlAttribute("name")] public string Name = "";
    [XmlAttribute("atlas")] public string Atlas = "";
    [XmlAttribute("icon")] public string Icon = "";
    [XmlAttribute("strengthen_cost_money")] public uint StrengthenCostMoney;
    /// <summary>
    /// As an XML attribute, an array is written as one list separated by spaces.
    /// </summary>
    [XmlAttribute("strengthen_cost_item")] public uint[] StrengthenCostItem = [];
    [XmlAttribute("skpic_id")] public uint SkpicID;
    [XmlAttribute("monster_unique_skill")] public Solution MonsterUniqueSkill;
    [XmlAttribute("skill_type")] public SkillType Skilltype;
    [XmlAttribute("target")] public SkillEffectTarget aTarget;
    [XmlAttribute("heightcheck")] public Solution HeightCheck;
    [XmlAttribute("cast_distance")] public uint CastDistance;
    [XmlAttribute("spread_shape")] public SpreadShape SpreadShape;
    [XmlAttribute("spread_range")] public uint SpreadRange;
    [XmlAttribute("cost_type")] public CostType costType;
    [XmlAttribute("cost")] public int Cost;
    [XmlAttribute("cost_hp_percent")] public float CostHpPercent;
    [XmlAttribute("cost_hp")] public int CostHp;
    [XmlAttribute("cd_time")] public int CDTime;
    [XmlAttribute("cri_rate")] public float CriticalRate;
    [XmlAttribute("life_steal_rate")] public float LifeStealRate;
    [XmlAttribute("atk_type")] public AtkType Atktype;
    [XmlAttribute("element")] public SkillElement Element;
    [XmlAttribute("dmg_type")] public SkillDamageType DmgType;
    [XmlAttribute("atk_scale")] public float ATKScale;
    [XmlAttribute("atk_scale_grow")] public float ATKScaleGrow;
    [XmlAttribute("atk_add")] public float ATKAdd;
    [XmlAttribute("atk_add_grow")] public float ATKAddGrow;
    /// <summary>
    /// One target serves both bonuses before the damage; only condition, effect and duration are
    /// set per bonus.
    /// </summary>
    [XmlAttribute("bonus_then_dmg_tar")] public BonusTar BonusThenDmg_tar;
    [XmlAttribute("bonus_then_dmg_if1")] public BonusIF BonusThenDmg_if1;
    [XmlAttribute("bonus_then_dmg_if2")] public BonusIF BonusThenDmg_if2;
    /// <summary>
    /// Kept as text because its form depends on the condition; BonusData parses it when asked and
    /// gives null for what it can't read.
    /// </summary>
    [XmlAttribute("bonus_then_dmg_if_val1")] public string BonusThenDmgIf_val1 = "";
    [XmlAttribute("bonus_then_dmg_if_val2")] public string BonusThenDmgIf_val2 = "";
    [XmlAttribute("bonus_then_dmg_effect1")] public BonusEffect BonusThenDmg_effect1;
    [XmlAttribute("bonus_then_dmg_effect2")] public BonusEffect BonusThenDmg_effect2;
    [XmlAttribute("bonus_then_dmg_effect_val1")] public string BonusThenDmgEffect_val1 = "";
    [XmlAttribute("bonus_then_dmg_effect_val2")] public string BonusThenDmgEffect_val2 = "";
    [XmlAttribute("bonus_then_dmg_dur1")] public int BonusThenDmg_dur1;
    [XmlAttribute("bonus_then_dmg_dur2")] public int BonusThenDmg_dur2;
    /// <summary>
    /// The target of both bonuses after the damage; capture, instant kill and knock-back require
    /// SkillTar here.
    /// </summary>
    [XmlAttribute("dmg_then_bonus_tar")] public BonusTar DmgThenBonus_tar;
    [XmlAttribute("dmg_then_bonus_if1")] public BonusIF DmgThenBonus_if1;
    [XmlAttribute("dmg_then_bonus_if2")] public BonusIF DmgThenBonus_if2;
    [XmlAttribute("dmg_then_bonus_if_val1")] public string DmgThenBonusIf_val1 = "";
    [XmlAttribute("dmg_then_bonus_if_val2")] public string DmgThenBonusIf_val2 = "";
    [XmlAttribute("dmg_then_bonus_effect1")] public BonusEffect DmgThenBonus_effect1;
    [XmlAttribute("dmg_then_bonus_effect2")] public BonusEffect DmgThenBonus_effect2;
    [XmlAttribute("dmg_then_bonus_effect_val1")] public string DmgThenBonusEffect_val1 = "";
    [XmlAttribute("dmg_then_bonus_effect_val2")] public string DmgThenBonusEffect_val2 = "";
    [XmlAttribute("dmg_then_bonus_dur1")] public int DmgThenBonus_dur1;
    [XmlAttribute("dmg_then_bonus_dur2")] public int DmgThenBonus_dur2;
    [XmlAttribute("comment")] public string Comment = "";

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>
    /// The last digit of the id is the level, with 0 standing for 10: id 1234 is level 4 and id
    /// 1240 is level 10. Ids must therefore be given out in tens, 1231 to 1240 for one skill. The
    /// conversion into fragments looks up its amount by this level.
    /// </summary>
    [XmlIgnore]
    public uint Level => Id % 10 == 0 ? 10 : Id % 10;

    /// <summary>
    /// Empty until OnLoadFinished, then exactly two entries in column order; an unused bonus is an
    /// entry with the effect None, not a missing one.
    /// </summary>
    [XmlIgnore]
    public BonusData[] BonusThenDmgDataS { get; private set; } = [];

    [XmlIgnore]
    public BonusData[] DmgThenBonusDataS { get; private set; } = [];

    [XmlIgnore]
    public bool IsUnique => MonsterUniqueSkill == Solution.YES;

    [XmlIgnore]
    public bool IsAtk => Atktype == AtkType.Dmg;

    /// <summary>
    /// Cure skills are split by power: one with any non-zero attack column heals, and one with all
    /// four at 0 counts as IsBuff.
    /// </summary>
    [XmlIgnore]
    public bool IsCure => Atktype == AtkType.Cure && HasPower;

    /// <summary>A support skill that only applies effects.</summary>
    [XmlIgnore]
    public bool IsBuff => Atktype == AtkType.Cure && !HasPower;

    /// <summary>
    /// Only the bonuses after the damage are searched, since SkillSettingCheck refuses a capture
    /// before it. False until OnLoadFinished has run.
    /// </summary>
    [XmlIgnore]
    public bool IsCaptured => DmgThenBonusDataS.Any(bonus => bonus.bonusEffect == BonusEffect.MonsterCaptureRate1K);

    [XmlIgnore]
    public bool IsHeightCheck => HeightCheck == Solution.YES;

    /// <summary>
    /// The growth columns count too, so a skill with a base of 0 that gains power by growth is
    /// still a cure.
    /// </summary>
    private bool HasPower => ATKScale != 0 || ATKScaleGrow != 0 || ATKAdd != 0 || ATKAddGrow != 0;

    /// <summary>
    /// Must run once the columns are filled. It returns false for id 0 and throws an
    /// ArgumentException for a skill that breaks a rule.
    /// </summary>
    public bool OnLoadFinished()
    {
        // Leaves before the arrays are built, so a row without an id is neither gathered nor
        // checked.
        if (Id == 0)
            return false;
        // BonusData receives the values of the columns, so a later change to a column doesn't
        // reach these entries.
        DmgThenBonusDataS =
        [
            new(DmgThenBonus_if1, DmgThenBonusIf_val1, DmgThenBonus_tar, DmgThenBonus_effect1, DmgThenBonusEffect_val1, DmgThenBonus_dur1),
            new(DmgThenBonus_if2, DmgThenBonusIf_val2, DmgThenBonus_tar, DmgThenBonus_effect2, DmgThenBonusEffect_val2, DmgThenBonus_dur2),
        ];
        BonusThenDmgDataS =
        [
            new(BonusThenDmg_if1, BonusThenDmgIf_val1, BonusThenDmg_tar, BonusThenDmg_effect1, BonusThenDmgEffect_val1, BonusThenDmg_dur1),
            new(BonusThenDmg_if2, BonusThenDmgIf_val2, BonusThenDmg_tar, BonusThenDmg_effect2, BonusThenDmgEffect_val2, BonusThenDmg_dur2),
        ];
        // Has to follow both assignments: the check walks the arrays, and on empty ones every
        // bonus rule would pass unnoticed.
        SkillSettingCheck.Check(this);
        return true;
    }

    /// <summary>
    /// Gives, for a skill named Fire with id 12, [Skill#12 { Name = Fire }].
    /// </summary>
    public override string ToString() => $"[Skill#{Id} {new { Name }}]";

    /// <summary>Whose skill it is.</summary>
    public enum DataType : byte
    {
        [XmlEnum("英雄")] Hero = 0,
        [XmlEnum("魔獸")] Monster = 1,
        [XmlEnum("徽章")] Badge = 2,
    }
}
