using Assets.Modules.Characters;
using Assets.Modules.MultiQuestGroups;
using Assets.Modules.Quests;
using GameCore;
using GameCore.QuestsGameCore;

namespace Vyr.Quests;

/// <summary>
/// What every screen with quests has to know about one: whether it is done today, how far it has come and whether its
/// reward can be claimed.
/// </summary>
[AutoInject]
public sealed class QuestJudge(
    GameSettingContext settings, QuestManager quests, MultiQuestGroupManager groups, Character character, ServerTimeManager serverTime)
{
    public QuestData? Find(QuestSetting quest) => quests.GetQuestData(quest.Id);

    public bool IsOffered(QuestSetting quest) => quests.CheckQuestData(character, quest);

    /// <summary>Whether the reward was claimed, for daily quests since the last new day.</summary>
    public bool IsClaimed(QuestSetting quest) => Find(quest)?.IsFinish(settings, serverTime.ServerTime) == true;

    /// <summary>Whether there is a record of it, for daily quests since the last new day.</summary>
    public bool HasBegun(QuestSetting quest) => Find(quest) is { } record && !IsOver(record);

    /// <summary>Whether the quest can still be done. Those of an event count on its days only.</summary>
    public bool Counts(QuestSetting quest) => quest.QuestPlace != QuestPlace.Group
        || settings.MultiQuestGroupRelation.QuestCheckCan(quest.Id, serverTime.ServerTime, groups, character.CreateTime);

    public bool CanClaim(QuestSetting quest)
    {
        if (Find(quest) is { } record)
            return record.IsComplete(settings, serverTime.ServerTime) || (record.Step == QuestData.Status.COMPLETE && IsTimed(quest));
        var needsNoRecord = quest.QuestPlace == QuestPlace.Achievement || (quest.QuestPlace == QuestPlace.Group && !QuestGuide.IsShowGoTo(quest.QuestType));
        return Counts(quest) && (HasStruck(quest) || (needsNoRecord && GetProgress(quest) is var progress && progress.Count >= progress.Goal));
    }

    /// <summary>Some quests the player's own state answers; the others are counted by the server.</summary>
    public QuestProgress GetProgress(QuestSetting quest)
    {
        var goal = quest.QuestCondition.Num;
        if (quests.GetLiveNum(character, quest.QuestType, quest) is { } now)
            return goal > 0 ? new(Math.Min(now, goal), goal) : new(IsTimed(quest) ? Convert.ToInt32(HasStruck(quest)) : now, 1);
        var record = Find(quest);
        if (goal <= 0)
            return new(record is { Step: not QuestData.Status.RECEIVE } ? 1 : 0, 1);
        // What is finished without having been counted is finished all the same.
        var count = record switch
        {
            null => 0,
            { FinCount: 0, Step: QuestData.Status.FINISH } => goal,
            _ => IsOver(record) ? 0 : record.FinCount,
        };
        return new(Math.Min(count, goal), goal);
    }

    /// <summary>
    /// Brings the quests into the order in which players care for them: what can be claimed, what is under way, what has
    /// not begun, what is done.
    /// </summary>
    public List<QuestSetting> Sort(IEnumerable<QuestSetting> offered)
    {
        var sorted = offered.ToList();
        foreach (var quest in sorted)
            Renew(quest);
        return [.. sorted.OrderBy(GetRank).ThenBy(quest => quest.Id)];
    }

    private int GetRank(QuestSetting quest) => Find(quest)?.Step switch
    {
        null when HasStruck(quest) => 1,
        null when CanClaim(quest) => 0,
        null => 3,
        QuestData.Status.COMPLETE => 1,
        QuestData.Status.RECEIVE => 2,
        _ => 4,
    };

    /// <summary>A daily quest of yesterday begins again, here before the server gets to say so.</summary>
    private void Renew(QuestSetting quest)
    {
        if (Find(quest) is { } record && IsOver(record))
            record.Step = HasStruck(quest) && IsOffered(quest) ? QuestData.Status.COMPLETE : QuestData.Status.RECEIVE;
    }

    private bool IsOver(QuestData record) => record.NeedRefresh(settings, serverTime.ServerTime);

    private static bool IsTimed(QuestSetting quest) => quest.QuestType == QuestType.TimeToTarget;

    /// <summary>The hour has come that the quest waits for.</summary>
    private bool HasStruck(QuestSetting quest) => IsTimed(quest) && serverTime.ServerTime.Hour >= quest.QuestCondition.Target1;
}
