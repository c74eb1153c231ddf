/*
 * Names the kinds of ability that entries share; None marks one without a number's kind, such as a
 * skill or the unknown line.
 */
namespace Vyr.Units;

/// <summary>What equipment and badges add to a hero.</summary>
public enum AbleType : byte
{
    None = 0,
    Hp = 1,
    Atk = 2,
    Power = 3,
    PhysicalDef = 4,
    MagicDef = 5,
    Luck = 6,
    Move = 7,
    Jump = 8,
    HpPercent = 9,
    AtkPercent = 10,
    PhysicalDefPercent = 11,
    MagicDefPercent = 12,
    AddRapLimit = 13,
    AddRapRecover = 14,
    Skill1_LessCD = 15,
    Skill2_LessCD = 16,
    SpSkillSpCost = 17,
    BadgeSkill_LessCD = 18,
}
