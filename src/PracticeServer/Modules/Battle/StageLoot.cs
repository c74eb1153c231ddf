using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Norv.Utilities;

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

    /// <summary>What the client says the defeated enemies left behind, as far as they can have had it.</summary>
    public RewardItem[] CheckDrops(C2M_BattleFinish battle)
    {
        var possible = new Dictionary<uint, long>();
        foreach (var enemy in battle.BattleHeroDatas.Where(unit => unit.dataType == (byte)BattleHeroData.DataType.Enemy && unit.Hp <= 0))
        {
            if (settings.Enemys.Find(enemy.EnemyId) is not { } setting)
                continue;
            for (var i = 0; i < setting.DropItem.Length; i++)
                possible[setting.DropItem[i]] = possible.GetValueOrDefault(setting.DropItem[i]) + setting.DropNum.ElementAtOrDefault(i);
        }
        return
        [
            .. battle.GetItems.GroupBy(item => item.uItemID, item => (long)item.Num)
                .Select(claim => new RewardItem(claim.Key, (int)Math.Min(claim.Sum(), possible.GetValueOrDefault(claim.Key))))
                .Where(item => item.Count > 0),
        ];
    }

    /// <summary>The chances of a group only count against one another.</summary>
    private static int GetWeight(float chance) => (int)(chance * 1000);
}
