using GameCore.MapGameCore;

namespace GameCore.GuildsGameCore;

/// <summary>What client and server both know of the guild war: its dates, when a stage is won, and what honor earns.</summary>
public static class WarRules
{
    /// <summary>When the war of this month opens and closes; nothing if the game data don't say.</summary>
    public static (DateTime Start, DateTime Close)? GetWarDates(this GameSettingContext settings, DateTime now)
    {
        return Read(SysValSetting.ID.GuildWarOpenDay, SysValSetting.ID.GuildWarOpenHour) is { } start
            && Read(SysValSetting.ID.GuildWarCloseDay, SysValSetting.ID.GuildWarCloseHour) is { } close ? (start, close) : null;

        DateTime? Read(SysValSetting.ID dayId, SysValSetting.ID hourId) => settings.TryGetSysVal(dayId, out int day) && settings.TryGetSysVal(hourId, out int hour)
            ? new DateTime(now.Year, now.Month, Math.Clamp(day, 1, DateTime.DaysInMonth(now.Year, now.Month))).AddHours(hour) : null;
    }

    /// <summary>Nothing while the guild has not fought there.</summary>
    public static GuildWarStageData? FindWarStage(this GuildData guild, uint stageId) => Array.Find(guild.GuildWarStages, record => record.StageId == stageId);

    public static bool IsClearedBy(this StageSetting stage, GuildWarStageData? record) => record?.Honor >= stage.GuildWarMaxHonor;

    /// <summary>The rewards that lie above one honor and up to another.</summary>
    public static IEnumerable<WarHonorRewardSetting> GetWarHonorRewards(this GameSettingContext settings, ulong before, ulong after) =>
        settings.WarHonorRewards.Where(row => row.Honor > before && row.Honor <= after);
}
