/*
 * Checks that the reward tables of the monster PvP name items that exist, and that each hierarchy
 * has the rows it needs. CheckMonsterPvp goes through the tier rewards, then the hierarchies by
 * way of CheckHierarchy, then the accumulation rewards. Mistakes are yielded one at a time as the
 * caller asks for them, so Check, which takes the first, leaves the rest unrun.
 */
using GameCore.ItemsGameCore;
using GameCore.PvpGameCore;

namespace GameCore;

internal static partial class SettingDataCheck
{
    private static IEnumerable<SettingDataException> CheckMonsterPvp(GameSettingContext settings)
    {
        foreach (var row in settings.MonsterPvpHierarchyRewards)
        {
            // The three lists of a row are looked at apart, so one row can yield up to three
            // mistakes.
            if (FindLost(settings, row.DailyRewards) is { } daily)
                yield return new SettingDataException(row, $"Monster Pvp Hierachy #{row.Id}'s Daily Reward error (there is no item {daily.uItemID})");
            if (FindLost(settings, row.AchieveRewards) is { } achieve)
                yield return new SettingDataException(row, $"Monster Pvp Hierachy #{row.Id}'s Achieve Reward error (there is no item {achieve.uItemID})");
            if (FindLost(settings, row.SettlementRewards) is { } settlement)
                yield return new SettingDataException(row, $"Monster Pvp Hierachy #{row.Id}'s Settlement Reward error (there is no item {settlement.uItemID})");
        }
        foreach (var hierarchy in Hierarchies.All)
        {
            foreach (var misfit in CheckHierarchy(settings, hierarchy))
                yield return misfit;
        }
        foreach (var row in settings.MonsterPvpAccumulationRewards)
        {
            if (FindLost(settings, row.HonorItems) is { } lost)
                yield return new SettingDataException(row, $"Monster Pvp Kill #{row.Id}'s Reward error (there is no item {lost.uItemID})");
        }
    }

    private static IEnumerable<SettingDataException> CheckHierarchy(GameSettingContext settings, Hierarchy hierarchy)
    {
        // The set holds the sub-hierarchies that have a row in this hierarchy. Without rows it is
        // empty, which the checks below have to bear.
        var defined = settings.MonsterPvpHierarchyRewards
            .Where(row => row.hierarchy == hierarchy).Select(row => row.subHierarchy).ToHashSet();
        if (hierarchy == Hierarchy.Legend)
        {
            // All is true for an empty set as well, so a Legend without rows yields this mistake
            // and the one for its ranks. With nothing but Rank rows it yields this one alone.
            if (defined.All(sub => sub == SubHierarchy.Rank))
                yield return MissingReward($"魔獸PVP積分獎勵未定義 #{hierarchy} (no row rewards its points)");
            if (!defined.Contains(SubHierarchy.Rank))
                yield return MissingReward($"魔獸PVP排名獎勵未定義 #{hierarchy} (no row rewards its ranks)");
        }
        else
        {
            foreach (var sub in SubHierarchies.All)
            {
                // Rank rows are demanded of Legend alone, so here a missing one is passed over.
                if (sub != SubHierarchy.Rank && !defined.Contains(sub))
                    yield return MissingReward($"魔獸PVP積分獎勵未定義 #{hierarchy}'s #{sub} (no row rewards it)");
            }
        }
        if (!settings.MonsterPvpHonorCalcS.Any(row => row.hierarchy == hierarchy))
            yield return new SettingDataException(typeof(MonsterPvpHonorCalcSetting), $"魔獸PVP積分計算未定義 #{hierarchy}'s (no row counts its points)");
    }

    /// <summary>
    /// There is no row to blame for a row that is missing, so the mistake carries the type of the
    /// table instead.
    /// </summary>
    private static SettingDataException MissingReward(string reason) => new(typeof(MonsterPvpHierarchyRewardSetting), reason);

    /// <summary>
    /// Stops at the first reward whose number Items can't find, so a list with several lost items
    /// names one of them at a time.
    /// </summary>
    private static ItemCnt? FindLost(GameSettingContext settings, IEnumerable<ItemCnt> rewards) =>
        rewards.FirstOrDefault(reward => settings.Items.Find(reward.uItemID) == null);
}
