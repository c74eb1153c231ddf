/*
 * Picks ids out of columns whose meaning hangs on another column of the same row, such as a type,
 * an action or a flag. The caller passes the types for which the column holds the kind of id it
 * wants, and gets 0 or an empty sequence for other rows. The helpers keep no state and look
 * nothing up: whether a row with such an id exists is for the caller to find out, and 0 must be
 * taken as none.
 */
using System.Globalization;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using GameCore.QuestsGameCore;
using GameCore.SkillGameCore;
using GameCore.TalkRelatedGameCore;
using static GameCore.BattleGameCore.BattleEventSetting;

namespace GameCore;

/// <remarks>The ids in columns that hold one only beside a certain word, or among others.</remarks>
public static partial class SettingNotes
{
    /// <summary>Events of a battle name a side by 1 or 2.</summary>
    private const uint LastSide = 2;

    /// <summary>Some columns write -1 for none.</summary>
    private static uint Named(int id) => (uint)Math.Max(id, 0);

    /// <summary>
    /// Pass only actions whose value points into the same table, since the result no longer tells
    /// which action it came from.
    /// </summary>
    private static uint TriggerOf(MainFlagSetting flag, params TriggerActionType[] actions) => actions.Contains(flag.TriggerAction) ? flag.TriggerValue : 0;

    /// <summary>
    /// Only the first target is read. The second is treated as an id in LinesOf, and just for
    /// talks.
    /// </summary>
    private static uint TargetOf(QuestSetting quest, params QuestType[] types) => types.Contains(quest.QuestType) ? quest.FinishTarget1 : 0;

    /// <summary>
    /// Each condition is judged by its own type, so a gene may give several targets or none.
    /// Conditions of other types are left out, not turned into 0.
    /// </summary>
    private static IEnumerable<uint> TargetsOf(MonsterGeneSetting gene, params GeneOpenType[] types) =>
        gene.OpenConditions.Where(condition => types.Contains(condition.geneOpenType)).Select(condition => condition.Target);

    /// <summary>
    /// The value is text, so one that is no whole number, is negative or is too large for a uint
    /// gives the same empty array as a row that wasn't asked for. FindFalls reads the highest
    /// levels through this.
    /// </summary>
    private static uint[] NumberOf(SysValSetting value, params SysValSetting.ID[] ids) =>
        ids.Contains((SysValSetting.ID)value.Id) && uint.TryParse(value.pSpVal, CultureInfo.InvariantCulture, out var id) ? [id] : [];

    /// <summary>
    /// The type and the parameter at the same position belong together, and Zip stops at the
    /// shorter array. A wanted type with parameter 7 gives 7, and one with -1 gives 0.
    /// </summary>
    private static IEnumerable<uint> BonusesOf(BattleEventSetting row, params BonusType[] types) =>
        row.BonusTypeAry.Zip(row.BonusParam1Ary).Where(bonus => types.Contains(bonus.First)).Select(bonus => Named(bonus.Second));

    /// <summary>All whom an event names, and sides among them.</summary>
    private static IEnumerable<uint> UnitsOf(BattleEventSetting row) =>
    [
        row.TrigNPC1, row.TargetNPC1, row.TrigNPC2, row.TargetNPC2, .. BonusesOf(row, BonusType.TargetRetreat),
        row.BonusTypeAry.Any(type => type is BonusType.GetSkillForTriggered or BonusType.GetBuffForTriggered or BonusType.TriggeredRetreat or BonusType.TriggeredMovePos)
            ? Named(row.TriggerParam1A) : 0,
    ];

    /// <summary>
    /// Each dialogue is numbered within the lines of the hero in the picture beside it, so the two
    /// columns must stay paired.
    /// </summary>
    private static IEnumerable<uint> LinesOf(WeeklyActivitySetting activity) =>
    [
        SaidBy(activity.CharacterSdPic, activity.CharacterDialogue), SaidBy(activity.LevelSd, activity.LevelCharacteDialogue),
        SaidBy(activity.RewardSd, activity.RewardDialogue),
    ];

    private static uint SaidBy(uint hero, uint line) => line == 0 ? 0 : (hero * LinesOfHero) + line;

    /// <summary>
    /// The column can hold several ids, so this gives an array where the other TargetOf gives one
    /// id.
    /// </summary>
    private static uint[] TargetOf(StageOpinionSetting goal, params ActType[] types) => types.Contains(goal.actType) ? IdText.Parse(goal.ActVal1) : [];

    /// <summary>
    /// Both directions of bonus are read, and an effect may list several buffs: "12/15" gives 12
    /// and 15. A piece that is no id becomes 0 and so isn't reported from here.
    /// </summary>
    private static IEnumerable<uint> BuffsOf(SkillSetting skill) => skill.BonusThenDmgDataS.Concat(skill.DmgThenBonusDataS)
        .Where(bonus => bonus.bonusEffect == BonusEffect.Buff)
        .SelectMany(bonus => bonus.pBonusEffectVal.Split('/')).Select(id => uint.TryParse(id, out var buff) ? buff : 0);

    private static IEnumerable<uint> SkillsOf(EnemySetting enemy) =>
        [enemy.AtkSkill, enemy.SkillId1, enemy.SkillId2, enemy.SpSkill, enemy.PassiveSkill, enemy.TacticsSkill];

    /// <summary>
    /// The second target is a line only when the quest is a talk. For other types it becomes 0,
    /// lest some other number be looked up as a line.
    /// </summary>
    private static IEnumerable<uint> LinesOf(QuestSetting quest) =>
        [quest.QuestDesc, quest.QuestDialog, quest.AcceptDialog, quest.RejectDialog, quest.ScheduleDialog, quest.FinishDialog, quest.NpcEndDialog,
        quest.QuestType == QuestType.TalkToNPC ? quest.FinishTarget2 : 0];

    private static IEnumerable<NpcObj> ShownPeople(VillageSetting village) => village.NpcObjs.Where(npc => npc.Show);

    private static IEnumerable<GroupObj> OpenStories(ReviewSetting chapter) => chapter.GroupObjs.Where(story => story.OpenReview);

    /// <summary>
    /// A group may be null. It then equals no type and is dropped by the filter, which is why the
    /// selection after it can do without a test.
    /// </summary>
    private static IEnumerable<uint> TargetsOf(SpecialValueSetting list, ObjType type) =>
        list.ValueGroups.Where(target => target?.TargetType == type).Select(target => target!.TargetId);
}
