/*
 * Reports missing values in the rewards of the arena and the guild war; FindLostOfGoods adds the
 * result to its own.
 */
using GameCore.PvpGameCore;

namespace GameCore;

/// <remarks>What the arena and the guild war pay.</remarks>
internal sealed partial class NeededValues
{
    /// <summary>
    /// Tiers are split by subHierarchy: Rank needs a rank, the others a threshold and a first
    /// reward for reaching it. Range(2, 3) starts at 2 and counts three, so it gives places 2, 3
    /// and 4; they may be left out, but not by half, while the first item is required.
    /// </summary>
    private IEnumerable<string> FindLostOfPrizes(GameSettingContext tables) =>
    [
        .. Lacking(Written<MonsterPvpAccumulationRewardSetting>(),
            "data_type", "pic_folder_not_get", "pic_name_not_get", "pic_folder_got", "pic_name_got", "point_cnt", "basic_reward"),
        .. Lacking(tables.MonsterPvpHierarchyRewards, "name", "pic_name", "hierarchy", "sub_hierarchy", "daily_reward1", "settlement_reward1"),
        .. Lacking(tables.MonsterPvpHierarchyRewards.Where(tier => tier.subHierarchy != SubHierarchy.Rank), "threshold", "achieve_reward1"),
        .. Lacking(tables.MonsterPvpHierarchyRewards.Where(tier => tier.subHierarchy == SubHierarchy.Rank), "rank"),
        .. Lacking(tables.MonsterPvpHonorCalcS,
            "hierarchy", "atk_win_h", "atk_win_n", "atk_win_e", "atk_lose_h", "atk_lose_n", "atk_lose_e", "def_win", "def_lose"),
        .. Lacking(tables.WarHonorRewards, "honor", "item_id1", "item_num1"),
        .. Lacking(tables.WarRankRewards, "start_rank", "end_rank", "item_id1", "item_num1"),
        .. Enumerable.Range(2, 3).SelectMany(place => Together(tables.WarRankRewards, $"item_id{place}", $"item_num{place}")),
    ];
}
