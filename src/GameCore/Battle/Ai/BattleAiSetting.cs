/*
 * Maps one row of battle_ai.xml to an AI rule and turns its text parameters into typed objects.
 * OnLoadFinished drives this: CastCond and CastAct choose a class by CondType and ActType, the
 * constructor parses the parameters, and IsValid tells whether that worked. AiCond and AiAct are
 * null until then, and stay null for a type without a case of its own. Rows with the same Group
 * belong together.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BattleGameCore;

/// <summary>
/// A rule of the units that the computer plays: when the condition holds, the unit tries the action on the targets left.
/// The rules of a group are tried in the order of the file.
/// </summary>
[XmlSettingFile("battle_ai.xml")]
public class BattleAiSetting : IGroupingSettingEntry<uint>
{
    // The groups of units whose row names none.
    public const uint DefaultHeroAi = 101;
    public const uint DefaultMonsterAi = 102;
    public const uint DefaultEnemyAi = 103;

    [XmlAttribute("group")] public uint Group;
    [XmlAttribute("cond_type")] public AiCondType CondType;
    /// <summary>
    /// The meaning depends on CondType: TargetDistance reads the three as side, symbol and value,
    /// TargetHP as symbol, per mille rate and flat amount.
    /// </summary>
    [XmlAttribute("cond_param1")] public string _CondParam1 = "";
    [XmlAttribute("cond_param2")] public string _CondParam2 = "";
    [XmlAttribute("cond_param3")] public string _CondParam3 = "";
    [XmlAttribute("target_select_rule1")] public TargetSelectRule TargetSelectRule1;
    [XmlAttribute("target_select_rule2")] public TargetSelectRule TargetSelectRule2;
    [XmlAttribute("target_select_rule3")] public TargetSelectRule TargetSelectRule3;
    [XmlAttribute("act_type")] public AiActType ActType;
    /// <summary>
    /// Skill actions use all five parameters, CloseToTarget the first two, and Stand, And and
    /// Attack none.
    /// </summary>
    [XmlAttribute("act_param1")] public string _ActParam1 = "";
    [XmlAttribute("act_param2")] public string _ActParam2 = "";
    [XmlAttribute("act_param3")] public string _ActParam3 = "";
    [XmlAttribute("act_param4")] public string _ActParam4 = "";
    [XmlAttribute("act_param5")] public string _ActParam5 = "";

    [XmlIgnore]
    public uint GroupKey => Group;

    /// <summary>None when the rule always applies.</summary>
    [XmlIgnore]
    public IAiCond? AiCond { get; set; }

    [XmlIgnore]
    public AiAct? AiAct { get; set; }

    /// <summary>
    /// Builds a new object on each call and does not store it. TargetHP and SelfHP share a class,
    /// as do their RAP counterparts, so whoever evaluates the condition needs CondType to know
    /// whose value to compare.
    /// </summary>
    public IAiCond? CastCond() => CondType switch
    {
        AiCondType.TargetId => new AiCondTargetId(_CondParam1, _CondParam2),
        AiCondType.TargetSide => new AiCondTargetSide(_CondParam1),
        AiCondType.TargetElement => new AiCondTargetElement(_CondParam1),
        AiCondType.TargetDistance => new AiCondDistanceComp(_CondParam1, _CondParam2, _CondParam3),
        AiCondType.TargetHP or AiCondType.SelfHP => new AiCondRateValComp(_CondParam1, _CondParam2, _CondParam3),
        AiCondType.TargetRAP or AiCondType.SelfRAP or AiCondType.DefendTimes or AiCondType.AttackTimes => new AiCondValComp(_CondParam1, _CondParam2),
        AiCondType.UnitCount => new AiCondUnitCountComp(_CondParam1, _CondParam2, _CondParam3),
        AiCondType.Random => new AiCondRandomComp(_CondParam1, _CondParam2),
        _ => null,
    };

    /// <summary>
    /// Actions without parameters get a plain AiAct, which is valid by default.
    /// </summary>
    public AiAct? CastAct() => ActType switch
    {
        AiActType.Stand or AiActType.And or AiActType.Attack => new AiAct(),
        AiActType.CloseToTarget => new AiActCloseToTarget(_ActParam1, _ActParam2),
        AiActType.CastSkill or AiActType.CureSkill or AiActType.BuffSkill => new AiActSkill(_ActParam1, _ActParam2, _ActParam3, _ActParam4, _ActParam5),
        _ => null,
    };

    public bool OnLoadFinished()
    {
        // Group 0 leaves before any parsing, so its parameters are not checked.
        if (Group == 0)
            return false;
        AiCond = CastCond();
        // A null condition passes, as null does not equal false. Only a condition that exists and
        // could not be parsed throws.
        if (AiCond?.IsValid == false)
            throw new ArgumentException($"BattleAi Group#{Group} cond not valid. {new { CondType, _CondParam1, _CondParam2, _CondParam3 }}");
        AiAct = CastAct();
        if (AiAct?.IsValid == false)
            throw new ArgumentException($"BattleAi Group#{Group} act not valid. {new { ActType, _ActParam1, _ActParam2, _ActParam3, _ActParam4, _ActParam5 }}");
        return true;
    }

    public override string ToString() => $"[battle_ai#{Group}, Cond: {CondType}, Act: {ActType}]";
}
