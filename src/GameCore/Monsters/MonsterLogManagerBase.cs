/*
 * Keeps one log per monster kind and decides whether the condition of a gene slot is met. A caller
 * gets the starting progress from GetFinCount and passes it by reference to CheckFinComplete,
 * which picks the source of truth by condition type: the player's stages or logs, the monster's
 * level, or the counter itself. Conditions based on records go through
 * CheckNoRecordGeneOpenComplete to one of two CheckOpenConditionFinish overloads. These may
 * overwrite the progress, so it can be shown afterwards.
 */
using GameCore.CoinsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;

namespace GameCore.MonstersGameCore;

/// <summary>What the player has done with each monster kind, and whether that opens a gene slot.</summary>
public class MonsterLogManagerBase(GameSettingContext setting) : UintDataManagerBase<MonsterLogData>
{
    protected GameSettingContext Setting { get; } = setting;

    /// <summary>
    /// The kind is the key, so two monsters of the same kind share one log and its counters.
    /// </summary>
    protected override uint GetUintKey(MonsterLogData data) => data.SettingId;

    public void UpdateMonsterLog(IEnumerable<MonsterLogData?>? logs) => Set(logs);

    public void UpdateMonsterLog(MonsterLogData? log) => Set(log);

    public void DeleteMonsterLog(IEnumerable<MonsterLogData?>? logs) => Remove(logs);

    /// <summary>The progress that a check of the slot's condition starts from.</summary>
    public int GetFinCount(MonsterData monster, MonsterGeneSetting.OpenCondition condition, int index) =>
        condition.geneOpenType == GeneOpenType.SelfLevel ? monster.Level
        : TryGet(monster.SettingId, out var log) ? log.FinCounts[index] : 0;

    /// <param name="finCount">The slot's recorded counter, or the monster's level; becomes the progress where records decide.</param>
    public bool CheckFinComplete(
        ref int finCount, MonsterData? monsterData, MonsterGeneSetting.OpenCondition? openCondition, int characterLv, CoinData? coinData,
        IEnumerable<HeroData>? AllHeros, IEnumerable<StageData>? AllStages, IEnumerable<ItemData>? AllItems, IEnumerable<MonsterLogData>? AllMonsterLogs)
    {
        // A missing collection gives false for every condition type, even for one that would not
        // read it. Pass an empty collection where there are no records.
        if (monsterData == null || openCondition == null || AllHeros == null || AllStages == null || AllItems == null || AllMonsterLogs == null)
            return false;
        // The first group works out the progress anew and ignores the counter passed in. SelfLevel
        // looks at this very monster. The rest trust the counter: 4 of 5 is not enough, 5 is.
        return openCondition.geneOpenType switch
        {
            GeneOpenType.ClearOrderStage or GeneOpenType.HaveMonsterQuantity or GeneOpenType.GetTargetMonster =>
                CheckNoRecordGeneOpenComplete(openCondition, characterLv, coinData, AllHeros, AllStages, AllItems, AllMonsterLogs, ref finCount),
            GeneOpenType.SelfLevel => monsterData.Level >= openCondition.Num,
            _ => finCount >= openCondition.Num,
        };
    }

    /// <summary>The conditions that the player's records decide, without a counter of their own.</summary>
    public bool CheckNoRecordGeneOpenComplete(
        MonsterGeneSetting.OpenCondition? openCondition, int characterLv, CoinData? coinData,
        IEnumerable<HeroData>? AllHeros, IEnumerable<StageData>? AllStages, IEnumerable<ItemData>? AllItems, IEnumerable<MonsterLogData>? AllMonsterLogs,
        ref int finCount) => openCondition?.geneOpenType switch
        {
            GeneOpenType.ClearOrderStage => CheckOpenConditionFinish(openCondition, AllStages, ref finCount),
            GeneOpenType.HaveMonsterQuantity or GeneOpenType.GetTargetMonster or GeneOpenType.SelfLevel =>
                CheckOpenConditionFinish(openCondition, AllMonsterLogs, ref finCount),
            _ => false,
        };

    /// <summary>
    /// Decides stage conditions only; other types give false and leave finCount alone.
    /// </summary>
    public bool CheckOpenConditionFinish(MonsterGeneSetting.OpenCondition? openCondition, IEnumerable<StageData>? AllStages, ref int finCount)
    {
        if (AllStages == null || openCondition is not { geneOpenType: GeneOpenType.ClearOrderStage })
            return false;
        // The stage's rate becomes the progress, 0 if the stage has no record. Any rate but 0
        // fulfils the condition, and Num plays no part.
        finCount = AllStages.FirstOrDefault(stage => stage.StageId == openCondition.Target)?.Rate ?? 0;
        return finCount != 0;
    }

    /// <summary>
    /// Decides the conditions that monster logs can answer. FeedMonster gets here only by a direct
    /// call, since CheckFinComplete judges it by the counter.
    /// </summary>
    public bool CheckOpenConditionFinish(MonsterGeneSetting.OpenCondition? openCondition, IEnumerable<MonsterLogData>? AllMonsterLogs, ref int finCount)
    {
        if (AllMonsterLogs == null || openCondition == null)
            return false;
        // Null when the player has never had the target kind.
        var target = AllMonsterLogs.FirstOrDefault(log => log.SettingId == openCondition.Target);
        switch (openCondition.geneOpenType)
        {
            case GeneOpenType.GetTargetMonster:
                // Having a log is enough, so finCount keeps the value the caller passed in.
                return target != null;
            case GeneOpenType.FeedMonster:
                finCount = (int)(target?.FeedCount ?? 0);
                break;
            case GeneOpenType.HaveMonsterQuantity:
                // Counts kinds, not monsters: five monsters of two kinds make 2.
                finCount = AllMonsterLogs.Count();
                break;
            case GeneOpenType.SelfLevel:
                // Takes the level from the target kind's log, whereas CheckFinComplete compares
                // the monster's own level.
                finCount = target?.Level ?? 0;
                break;
            default:
                return false;
        }
        // A quantity needs no target. The others do, or a missing log with a progress of 0 would
        // satisfy a Num of 0.
        return (target != null || openCondition.geneOpenType == GeneOpenType.HaveMonsterQuantity) && finCount >= openCondition.Num;
    }
}
