using GameCore.ItemsGameCore;
using GameCore.PvpGameCore;

namespace GameCore;

internal static partial class SettingDataCheck
{
    private static void CheckMonsterPvp(GameSettingContext settings)
    {
        foreach (var row in settings.MonsterPvpHierarchyRewards)
        {
            if (!AllExist(settings, row.DailyRewards))
                throw new SettingDataException(row, $"Monster Pvp Hierachy #{row.Id}'s Daily Reward error");
            if (!AllExist(settings, row.AchieveRewards))
                throw new SettingDataException(row, $"Monster Pvp Hierachy #{row.Id}'s Achieve Reward error");
            if (!AllExist(settings, row.SettlementRewards))
                throw new SettingDataException(row, $"Monster Pvp Hierachy #{row.Id}'s Settlement Reward error");
        }
        foreach (var hierarchy in Hierarchies.All)
            CheckHierarchy(settings, hierarchy);
        foreach (var row in settings.MonsterPvpAccumulationRewards)
        {
            if (!AllExist(settings, row.HonorItems))
                throw new SettingDataException(row, $"Monster Pvp Kill #{row.Id}'s Reward error");
        }
    }

    private static void CheckHierarchy(GameSettingContext settings, Hierarchy hierarchy)
    {
        var defined = settings.MonsterPvpHierarchyRewards
            .Where(row => row.hierarchy == hierarchy).Select(row => row.subHierarchy).ToHashSet();
        if (hierarchy == Hierarchy.Legend)
        {
            if (defined.All(sub => sub == SubHierarchy.Rank))
                throw MissingReward($"魔獸PVP積分獎勵未定義 #{hierarchy}");
            if (!defined.Contains(SubHierarchy.Rank))
                throw MissingReward($"魔獸PVP排名獎勵未定義 #{hierarchy}");
        }
        else
        {
            foreach (var sub in SubHierarchies.All)
            {
                if (sub != SubHierarchy.Rank && !defined.Contains(sub))
                    throw MissingReward($"魔獸PVP積分獎勵未定義 #{hierarchy}'s #{sub}");
            }
        }
        if (!settings.MonsterPvpHonorCalcS.Any(row => row.hierarchy == hierarchy))
            throw new SettingDataException(typeof(MonsterPvpHonorCalcSetting), $"魔獸PVP積分計算未定義 #{hierarchy}'s");
    }

    private static SettingDataException MissingReward(string reason) => new(typeof(MonsterPvpHierarchyRewardSetting), reason);

    private static bool AllExist(GameSettingContext settings, IEnumerable<ItemCnt> rewards) =>
        rewards.All(reward => settings.Items.Find(reward.uItemID) != null);
}
