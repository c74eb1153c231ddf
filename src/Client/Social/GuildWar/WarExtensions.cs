using System.Globalization;
using Assets.Modules.Guilds;
using GameCore;
using GameCore.GuildsGameCore;
using GameCore.MapGameCore;
using GameCore.ServerValuesGameCore;

namespace GuildSpace;

/// <summary>How all screens of the guild war read its state.</summary>
public static class WarExtensions
{
    public const uint NoWarString = 4335;

    /// <summary>How many places of the ranking are asked for at once.</summary>
    public const int RanksAtOnce = 4;

    private const uint CompletionString = 4323;
    private const uint DaysLeftString = 4325;
    private const uint HoursLeftString = 4326;
    private const uint MinutesLeftString = 4327;
    private const uint EndingString = 4328;

    /// <summary>Only the server says so; the clock doesn't count.</summary>
    public static bool IsWarRunning(this ServerValueManagerBase values) =>
        values.GetServerValue(ServerValueData.Type.GuildWar)?.status == (byte)GuildDefine.WarStatus.Open;

    /// <summary>Asks for all places from the first on.</summary>
    public static void SendGetWarRanks(this GuildManager guilds, int last) =>
        guilds.SendGuildCmd(new GuildCmd(GuildCmd.CmdType.GetWarTargetRankInfo) { IntVal1 = 1, IntVal2 = last });

    public static string PointPicPath(this StageAreaSetting area) => $"GUI_Common/MapPoint/{area.PointPic}";

    /// <summary>How much of a stage the guild has done, in whole percent; more than all is possible.</summary>
    public static string GetWarCompletion(this GameSettingContext settings, StageSetting stage, GuildWarStageData? record)
    {
        var share = stage.GuildWarMaxHonor == 0 ? 0 : (float)(record?.Honor ?? 0) / stage.GuildWarMaxHonor;
        return settings.Format(CompletionString, (Math.Round(share, 2) * 100).ToString("G15", CultureInfo.InvariantCulture));
    }

    /// <param name="now">The server's time, which also says the month.</param>
    public static string GetWarTimeLeft(this GameSettingContext settings, DateTime now) => (settings.GetWarDates(now)?.Close - now) switch
    {
        null => "0",
        { Days: >= 1 } left => settings.Format(DaysLeftString, left.Days),
        { Hours: >= 1 } left => settings.Format(HoursLeftString, left.Hours),
        { Minutes: >= 1 } left => settings.Format(MinutesLeftString, left.Minutes),
        _ => settings.GetString(EndingString),
    };
}
