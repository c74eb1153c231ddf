using Assets.Modules.Characters;
using Assets.Modules.MultiQuestGroups;
using Assets.Modules.Quests;
using GameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.QuestsGameCore;

namespace Vyr.Quests;

/// <summary>How far the player has come in the events of several days.</summary>
[AutoInject]
public sealed class EventJudge(
    GameSettingContext settings, MultiQuestGroupManager groups, QuestManager quests, QuestJudge judge, Character character, ServerTimeManager serverTime)
{
    private int DaysSinceCreation => (serverTime.ServerTime.Date - character.CreateTime.Date).Days;

    /// <summary>The event of a character's first days counts from its creation.</summary>
    public static bool IsFromCreation(MultiQuestGroupSetting group) => group.GroupId == MultiQuestGroupExtension.CreateRoleMultiQuestGroupGroupId;

    /// <summary>Those that the player takes part in.</summary>
    public IEnumerable<MultiQuestGroupSetting> FindOwn() =>
        groups.GetAll().Select(record => settings.MultiQuestGroups.Find(record.SettingId)).OfType<MultiQuestGroupSetting>();

    public MultiQuestGroupSetting? FindFirstDays() => FindOwn().FirstOrDefault(IsFromCreation);

    /// <summary>The day of the month in its break time says how many days the event of the first days lasts.</summary>
    public bool LastsSinceCreation(MultiQuestGroupSetting group) => DaysSinceCreation < group.BreakTime.Day;

    /// <param name="day">Counted from 0.</param>
    public bool HasBegun(MultiQuestGroupSetting group, int day) => IsFromCreation(group)
        ? day <= DaysSinceCreation
        : group.DateMultiQuests![day].DateStartTime <= serverTime.ServerTime;

    /// <summary>Every quest whose reward was claimed is a point.</summary>
    public int GetScore(MultiQuestGroupSetting group) => group.QuestGroupId == 0 ? 0
        : quests.GetAll(quest => quest.Step == QuestData.Status.FINISH && quest.GetSetting(settings)?.QuestGroupId == group.QuestGroupId).Count();

    /// <summary>The quests of a day whose rewards wait.</summary>
    public int CountClaimable(MultiQuestGroupSetting group, int day) => !HasBegun(group, day) ? 0
        : (group.DateMultiQuests![day].QuestInfos ?? []).Count(info => settings.Quests.Find(info.QuestId) is { } quest && judge.CanClaim(quest));

    /// <summary>The rewards and awards that wait in the event of the first days, or in all others.</summary>
    public int CountWaiting(bool fromCreation) => FindOwn()
        .Where(group => IsFromCreation(group) == fromCreation && (fromCreation || group.IsShow(serverTime.ServerTime)))
        .Sum(group => Enumerable.Range(0, group.DateMultiQuests?.Length ?? 0).Sum(day => CountClaimable(group, day)) + CountAwards(group));

    private int CountAwards(MultiQuestGroupSetting group) => groups.TryGet(group.Id, out var record) && GetScore(group) is var score
        ? group.Awards.Skip((int)record.GetAwardIndex).Count(award => score >= award.Score)
        : 0;
}
