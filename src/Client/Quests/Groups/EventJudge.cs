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
    private DateTime Now => serverTime.ServerTime;

    /// <summary>Those that the player takes part in.</summary>
    public IEnumerable<MultiQuestGroupSetting> FindOwn() =>
        groups.GetAll().Select(record => settings.MultiQuestGroups.Find(record.SettingId)).OfType<MultiQuestGroupSetting>();

    public MultiQuestGroupSetting? FindFirstDays() => FindOwn().FirstOrDefault(group => group.IsFromCreation());

    /// <summary>Whether the event is still there to be opened.</summary>
    public bool Lasts(MultiQuestGroupSetting group) => GetTimeToClaim(group) > TimeSpan.Zero;

    /// <summary>For how long the quests of an event still count; nothing or less when they don't any more.</summary>
    public TimeSpan GetTimeLeft(MultiQuestGroupSetting group) => group.GetEnd(character.CreateTime) - Now;

    /// <summary>For how long what an event has paid can still be claimed.</summary>
    public TimeSpan GetTimeToClaim(MultiQuestGroupSetting group) => group.GetClosing(character.CreateTime) - Now;

    /// <param name="day">Counted from 0.</param>
    public bool HasBegun(MultiQuestGroupSetting group, int day) => group.IsFromCreation()
        ? character.CreateTime.Date.AddDays(day) <= Now
        : group.DateMultiQuests![day].DateStartTime <= Now;

    public int GetScore(MultiQuestGroupSetting group) => group.GetScore(quests, settings);

    /// <summary>The quests of a day whose rewards wait.</summary>
    public int CountClaimable(MultiQuestGroupSetting group, int day) => !HasBegun(group, day) ? 0
        : (group.DateMultiQuests![day].QuestInfos ?? []).Count(info => settings.Quests.Find(info.QuestId) is { } quest && judge.CanClaim(quest));

    /// <summary>The rewards and awards that wait in the event of the first days, or in all others.</summary>
    public int CountWaiting(bool fromCreation) => FindOwn()
        .Where(group => group.IsFromCreation() == fromCreation && (fromCreation || group.IsShow(Now)))
        .Sum(group => Enumerable.Range(0, group.DateMultiQuests?.Length ?? 0).Sum(day => CountClaimable(group, day)) + CountAwards(group));

    private int CountAwards(MultiQuestGroupSetting group) => groups.TryGet(group.Id, out var record) && GetScore(group) is var score
        ? group.Awards.Skip((int)record.GetAwardIndex).Count(award => score >= award.Score)
        : 0;
}
