using GameCore;
using GameCore.BattleGameCore;
using GameCore.ItemsGameCore;
using GameCore.SkillFragsGameCore;

namespace MonsterSpace;

/// <summary>What monsters and their skills leave behind.</summary>
public static class MonsterRewards
{
    /// <summary>As items to show: gold, fragments, and the rest. What has no row in the game data is left out.</summary>
    public static ItemData[] List(int money, IEnumerable<SkillFragData>? skillFrags, IEnumerable<RewardItem>? items, GameSettingContext settings)
    {
        (ItemSetting? Row, uint Count)[] rewards =
        [
            (money > 0 ? settings.Items.Find((uint)ItemDefine.ItemID.Money) : null, (uint)money),
            .. (skillFrags ?? []).Select(frag => (frag.GetItemSetting(settings), frag.Count)),
            .. (items ?? []).Select(item => (settings.Items.Find(item.ItemId), (uint)item.Count)),
        ];
        return [.. rewards.Where(reward => reward.Row != null).Select(reward => new ItemData(Guid.Empty, reward.Row!.Id, reward.Count))];
    }
}
