using GameCore;
using GameCore.BattleGameCore;
using GameCore.ItemsGameCore;

namespace BattleSpace;

/// <summary>The drops of sweeps as they are shown: money as one sum, and the rest that the game data know.</summary>
public sealed class SweepLoot
{
    public SweepLoot(IEnumerable<RewardItem> rewards, GameSettingContext settings)
    {
        foreach (var reward in rewards)
        {
            Kinds++;
            if (settings.Items.Find(reward.ItemId) is not { } item)
                continue;
            if (item.ItemFunction == ItemFunction.Money || item.Id == (uint)ItemDefine.ItemID.Money)
                Money += reward.Count;
            else
                Items.Add((item, reward.Count));
        }
    }

    public List<(ItemSetting Item, int Count)> Items { get; } = [];

    public long Money { get; }

    /// <summary>How many entries there were, money and unknown items too.</summary>
    public int Kinds { get; }

    /// <summary>One entry for each item, in the order in which they first fell.</summary>
    public static SweepLoot Sum(IEnumerable<GetItemData> runs, GameSettingContext settings) => new(
        runs.SelectMany(run => run.GetItems).GroupBy(reward => reward.ItemId).Select(same => new RewardItem(same.Key, same.Sum(reward => reward.Count))),
        settings);
}
