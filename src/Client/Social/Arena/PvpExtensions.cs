using GameCore;
using GameCore.PvpGameCore;
using Vyr.Engine;

namespace PvpSpace;

/// <summary>What the arena's windows read from its records and rows.</summary>
public static class PvpExtensions
{
    public static string IconPath(this MonsterPvpAccumulationRewardSetting reward, bool isReached) =>
        isReached ? $"Assets/Bundles/{reward.PicFloder_Got}/{reward.PicName_Got}.png" : $"Assets/Bundles/{reward.PicFloder_NotGet}/{reward.PicName_NotGet}.png";

    public static string IconPath(this MonsterPvpHierarchyRewardSetting tier) => $"GUI_Common/Tier/{tier.PicName}";

    /// <summary>The record's row among the tiers. Logs what is missing.</summary>
    public static MonsterPvpHierarchyRewardSetting? FindTier(this GameSettingContext settings, MonsterPvpPlayerData? record)
    {
        var tier = record == null ? null : settings.GetTier(record);
        if (tier == null)
            EngineLog.Error(record == null ? "monster pvp player data is null" : "hierarchy setting is null");
        return tier;
    }

    /// <summary>What is left of the record's honor after all thresholds that it covers, lowest first.</summary>
    public static int CalculationNeedHonor(this GameSettingContext settings, MonsterPvpPlayerData record)
    {
        var rest = record.Honor;
        foreach (var tier in settings.MonsterPvpHierarchyRewards.OrderBy(row => row.Id))
        {
            if (rest < tier.Threshold)
                break;
            rest -= (int)tier.Threshold;
        }
        return rest;
    }
}
