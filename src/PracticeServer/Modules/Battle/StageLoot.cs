using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using Norv.Utilities;
using PracticeServer.Players;

namespace PracticeServer.Modules.Battle;

/// <summary>What a won battle pays in items.</summary>
public sealed class StageLoot(GameSettingContext settings, RandomSource random)
{
    /// <summary>One item from each of the stage's groups.</summary>
    public RewardItem[] Draw(StageSetting stage)
    {
        var loot = new List<RewardItem>();
        foreach (var group in stage.DropGroups)
        {
            if (Probability.CumulativeDistribution(random, group.DropProbs, item => GetWeight(item.fProb), out _, out var item)
                && Probability.CumulativeDistribution(random, group.DropCountProbs, count => GetWeight(count.fProb), out _, out var count))
                loot.Add(new RewardItem(item.uItemId, (int)count.uNum));
        }
        return [.. loot];
    }

    /// <summary>What defeated enemies leave behind; things for a quest only while the player is on it.</summary>
    public RewardItem[] DrawDrops(IEnumerable<EnemySetting> fallen, Player player)
    {
        var drops = new List<RewardItem>();
        foreach (var enemy in fallen)
        {
            drops.AddRange(enemy.DropItem.Zip(enemy.DropNum, (item, count) => new RewardItem(item, (int)count)).Where(_ => IsLucky(enemy.DropProb)));
            drops.AddRange(enemy.DropDropQuestItemDatas
                .Where(drop => player.Quests.GetQuestData(drop.uQuestID) is { Step: QuestData.Status.RECEIVE } && IsLucky(drop.fProb))
                .Select(drop => new RewardItem(drop.uItem, drop.nNum)));
        }
        return Stack(drops);
    }

    /// <summary>Each item once, since the result screen shows them as they come.</summary>
    public static RewardItem[] Stack(IEnumerable<RewardItem> items) =>
        [.. items.GroupBy(item => item.ItemId, (id, same) => new RewardItem(id, same.Sum(item => item.Count))).Where(item => item.Count > 0)];

    /// <summary>Some heroes find more of an item, where it is found at all.</summary>
    public void AddHeroBonus(RewardItem[] loot, IEnumerable<uint> heroIds)
    {
        foreach (var bonus in heroIds.SelectMany(id => settings.HeroItemBonus.Find(id) ?? []))
            Array.Find(loot, item => item.ItemId == bonus.ItemId)?.Count += (int)bonus.BonusCount;
    }

    private bool IsLucky(float chance) => Probability.Prob1000(random, GetWeight(chance));

    /// <summary>The chances of a group only count against one another.</summary>
    private static int GetWeight(float chance) => (int)(chance * 1000);
}
