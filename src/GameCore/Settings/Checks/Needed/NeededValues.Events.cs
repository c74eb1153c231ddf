/*
 * Reports battle events that leave out a value which their own trigger, condition or bonuses call
 * for. The filters read the loaded values, while Lacking asks only whether the name was written,
 * so a written 0 or none passes. FindLostOfEvents holds the rules for the whole row and sends the
 * three bonus slots through FindLostOfBonus.
 */
using GameCore.BattleGameCore;
using static GameCore.BattleGameCore.BattleEventSetting;

namespace GameCore;

/// <remarks>What stages script: who sets it off, and what it does.</remarks>
internal sealed partial class NeededValues
{
    /// <summary>
    /// The ranges follow the numeric order of TriggerType, so a kind added before or behind Alive
    /// falls under different rules. For the round, the quest test binds both kinds: HPRateUp and
    /// Alive need one only while CompleteQuest is 0.
    /// </summary>
    private IEnumerable<string> FindLostOfEvents(IEnumerable<BattleEventSetting> events) =>
    [
        .. Lacking(events, "stage", "trig_type1"),
        .. Lacking(events.Where(row => row.TrigType1 is TriggerType.Adjacent or TriggerType.AdjacentOrAttack or >= TriggerType.Alive), "trig_npc1"),
        .. Lacking(events.Where(row => row.TrigType1 is > TriggerType.None and < TriggerType.Alive), "target_npc1"),
        .. Lacking(events.Where(row => row.TrigType1 is TriggerType.HPRateUp or TriggerType.HPRateDown or TriggerType.GoTo or TriggerType.GoToed
            || Array.Exists(row.BonusTypeAry, IsForCauser)), "trigger_param1a"),
        // A quest is credited by the victory.
        .. Lacking(events.Where(row => row.TrigType1 is TriggerType.HPRateUp or TriggerType.Alive && row.CompleteQuest == 0), "round"),
        .. Lacking(events.Where(row => row.CompleteQuest != 0 || row.TrigType1 >= TriggerType.Alive), "cond_type"),
        .. Lacking(events.Where(DoesNothing), "cond_type", "bonus1type"),
        .. Lacking(events.Where(row => row.Conditiontype is ConditionType.ChallengeCond or ConditionType.HiddenCond), "quest"),
        .. Lacking(events.Where(row => row.AfterDialog != 0), "before_dialog"),
        .. Enumerable.Range(0, 3).SelectMany(index => FindLostOfBonus(events, index)),
    ];

    /// <summary>
    /// The index counts from 0 and the names from 1: index 2 reads BonusTypeAry[2] and asks for
    /// bonus3type. The first rule looks the other way, from a parameter back to its kind.
    /// </summary>
    private IEnumerable<string> FindLostOfBonus(IEnumerable<BattleEventSetting> events, int index) =>
    [
        .. Lacking(events.Where(row => row.BonusParam1Ary[index] != 0), $"bonus{index + 1}type"),
        .. Lacking(events.Where(row => row.BonusTypeAry[index] is not (BonusType.None or BonusType.TriggerRetreat or BonusType.TriggeredRetreat)),
            $"bonus{index + 1}param1"),
        .. Lacking(events.Where(row => row.BonusTypeAry[index] is BonusType.TargetRetreat or BonusType.TriggerMovePos or BonusType.TriggeredMovePos
            or BonusType.GetSkillForOther), $"bonus{index + 1}param2"),
    ];

    /// <summary>
    /// One such bonus makes FindLostOfEvents ask for trigger_param1a. TriggeredRetreat does so too,
    /// though it needs no parameter of its own.
    /// </summary>
    public static bool IsForCauser(BonusType type) => type is BonusType.GetSkillForTriggered or BonusType.GetBuffForTriggered
        or BonusType.TriggeredRetreat or BonusType.TriggeredMovePos;

    /// <summary>
    /// A bonus in the second or third slot is enough to spare the row, though bonus1type is what
    /// gets asked for.
    /// </summary>
    private static bool DoesNothing(BattleEventSetting row) => row is { BeforeDialog: 0, CompleteQuest: 0, Conditiontype: ConditionType.None or ConditionType.Other }
        && row.BonusTypeAry.All(type => type == BonusType.None);
}
