/*
 * Keeps a player's quests in the inherited store, keyed by QuestXid, and answers whether a quest
 * may start. UpdateQuest fills the store through Set; the questions read it through TryGet and
 * GetAll. GetFinishQuests and CheckPreCondition share IsFinished, so both judge a finished quest
 * by the same rule. The first takes its time from LocalNow, the second from its caller.
 */
using GameCore.HerosGameCore;
using GameCore.MapGameCore;

namespace GameCore.QuestsGameCore;

/// <summary>A player's quests, and when one may start.</summary>
public partial class QuestManagerBase(GameSettingContext settings) : UintDataManagerBase<QuestData>
{
    protected GameSettingContext Settings { get; } = settings;

    /// <summary>The clock of this machine.</summary>
#pragma warning disable RS0030 // Whoever has a clock overrides it.
    protected virtual DateTime LocalNow => DateTime.Now;
#pragma warning restore RS0030

    /// <summary>
    /// CheckPreCondition looks up the ids of PreQuests by this same key.
    /// </summary>
    protected override uint GetUintKey(QuestData data) => data.QuestXid;

    public virtual void UpdateQuest(IEnumerable<QuestData?>? quests) => Set(quests);

    public virtual void UpdateQuest(QuestData? quest) => Set(quest);

    public QuestData? GetQuestData(uint questXid) => TryGet(questXid, out var quest) ? quest : null;

    /// <summary>The finished quests of a group, without daily ones that have run out.</summary>
    public IEnumerable<QuestData> GetFinishQuests(uint QuestGroupID) =>
        GetAll(quest => quest.GetSetting(Settings)?.QuestGroupId == QuestGroupID && IsFinished(quest.QuestXid, LocalNow));

    /// <summary>
    /// The checks run in the order level, earlier quests, stages, hero, and the first that fails
    /// gives false. A null quest is false as well.
    /// </summary>
    public bool CheckPreCondition(
        QuestSetting? quest, int characterLv, IEnumerable<StageData>? allStages, IEnumerable<HeroData>? allHeros, DateTime nowTime)
    {
        if (quest == null || characterLv < quest.PreLevel)
            return false;
        if (quest.PreQuests is { } before)
        {
            var ready = quest.PreQuestCondition == PreQuestCondtion.FinishAll
                ? before.All(id => IsFinished(id, nowTime))
                : before.Any(id => IsFinished(id, nowTime));
            if (!ready)
                return false;
        }
        // Rate 0 does not count as cleared: with PreStages 3 and 5 and stage 5 at Rate 0, the
        // answer is false. Null lists of stages or heroes fail only if the quest asks for one.
        return (quest.PreStages ?? []).All(id => allStages?.Any(stage => stage.StageId == id && stage.Rate != 0) == true)
            && (quest.PreHero == 0 || allHeros?.Any(hero => hero.SettingId == quest.PreHero) == true);
    }

    /// <summary>
    /// A quest that is not in the store counts as unfinished.
    /// </summary>
    private bool IsFinished(uint questXid, DateTime now) =>
        TryGet(questXid, out var quest) && quest.Step == QuestData.Status.FINISH && !quest.NeedRefresh(Settings, now);
}
