/*
 * Shows the windows of the guild war from invented standings, with a war running or not. Go sets
 * the server value for the war, hands GuildManager the player's guild, calls Open, sends the war's
 * info, calls Show and at the end sends the ranking. Subclasses change IsRunning, Open or Show and
 * leave that order alone.
 */
using Assets.Modules.Characters;
using Assets.Modules.Guilds;
using Assets.Modules.ServerValues;
using GameCore.GuildsGameCore;
using GameCore.ServerValuesGameCore;
using GuildSpace;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;
using ActType = GameCore.GuildsGameCore.GuildAction.ActType;

namespace Vyr.Tools.Preview;

/// <summary>The map in the middle of a war; the samples below go on from there.</summary>
internal class GuildWarMapWndSample : VyrMainSample
{
    /// <summary>
    /// Empty until Go fills it; Standing must not be read before.
    /// </summary>
    private GuildData _guild = null!;

    protected virtual bool IsRunning => true;

    /// <summary>
    /// A new object at each read, around the same guild. The total agrees with both sums in Go: 800
    /// + 1500 + 5120 over the stages and 5700 + 1720 over the members are each 7420.
    /// </summary>
    protected GuildWarData Standing => new() { totalRank = 2, TotalHonor = 7420, guildData = _guild };

    protected override void Go(MainScreen screen)
    {
        // Nobody answers here, and the screen must not look for a server.
        screen.RemoveEventCallback();
        // Set before Open, so that the window already finds 1 for a running war or 0 for none.
        Get<ServerValueManager>().UpdateServerValue([new(ServerValueData.Type.GuildWar, (byte)(IsRunning ? 1 : 0))]);
        _guild = new()
        {
            Name = "Lanterns", IsPlayerMember = true, MemberCnt = 3, MaxMemberCnt = 30,
            GuildMembers = [Member("Toben", 20, 10003, 0), Member("Wren of the Pier", 104, 10004, 5700), Member("Annabel", 12, 10001, 1720)],
            GuildWarStages = [new() { StageId = 900101, Honor = 800 }, new() { StageId = 900102, Honor = 1500 }, new() { StageId = 900104, Honor = 5120 }],
        };
        // The last member becomes the player, so Annabel has to stay at the end of the array.
        _guild.GuildMembers[^1].CharacterId = Get<Character>().Id;
        Receive(new() { m_ActType = ActType.GetSelfGuild, GuildDataS = [_guild] });
        Open();
        Receive(new() { m_ActType = ActType.GetGuildWarInfo_Success, GuildWarDatas = [Standing] });
        Show();
        // Sent after Show, so a ranking window opened there gets it while open. The rows cover a
        // wide name, a gap in the ranks and a guild with rank 0 and no honor.
        Receive(new()
        {
            m_ActType = ActType.GetWarRank_Success,
            GuildWarDatas = [Rival("WWWWWWWWWW", 1, 128400), Standing, Rival("Moth Court", 12, 900), Rival("Late Risers", 0, 0)],
        });
    }

    /// <summary>
    /// Alpha is set by hand, so the map is fully visible at once.
    /// </summary>
    protected virtual void Open() => WindowHost.Open<GuildWarMapWnd>()!.Get<CanvasGroup>()!.Alpha = 1;

    protected virtual void Show()
    {
    }

    /// <summary>
    /// Works only while the map window is open. It does not step the loop; the Receive that follows
    /// Show does.
    /// </summary>
    protected static void Press(string button) => WindowHost.Find<GuildWarMapWnd>()!.Object.Find(button)!.Get<Button>()!.Click();

    private static void Receive(GuildAction action)
    {
        Get<GuildManager>().CalcGuildAction(action);
        Loop.Step();
    }

    private static T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();

    private static GuildMemberData Member(string name, int level, uint hero, ulong honor) =>
        new() { CharacterId = Guid.NewGuid(), memberType = MemberType.Member, Name = name, Level = level, mainHeroSettingId = hero, WarHonor = honor, WarTicketCnt = 4 };

    private static GuildWarData Rival(string name, int rank, ulong honor) =>
        new() { totalRank = rank, TotalHonor = honor, guildData = new() { Name = name, MemberCnt = 27, MaxMemberCnt = 30 } };
}

internal sealed class NoWarSample : GuildWarMapWndSample
{
    protected override bool IsRunning => false;
}

internal sealed class GuildWarLaunchWndSample : GuildWarMapWndSample
{
    protected override void Show()
    {
        // Calls the point's handler directly with the point itself, as a click on the map would.
        // Any stage point will do, so the first one found is taken.
        var point = Scenes.FindComponent<WarStagePoint>()!;
        point.ClickAction!(point);
    }
}

internal sealed class WarRankingWndSample : GuildWarMapWndSample
{
    protected override void Show() => Press("GuildRankingBtn");
}

internal sealed class WarRankRewardWndSample : GuildWarMapWndSample
{
    protected override void Show() => Press("TotalRankRewardBtn");
}

internal sealed class PersonHonorRewardWndSample : GuildWarMapWndSample
{
    protected override void Show() => Press("PersonHonorBtn");
}

internal sealed class GuildHonorInfoWndSample : GuildWarMapWndSample
{
    protected override void Show() => Press("GuildDetailBtn");
}

internal sealed class GuildWarWndSample : GuildWarMapWndSample
{
    protected override bool IsRunning => false;

    /// <summary>
    /// Opens another window in place of the map, so Press would find nothing to press in this
    /// sample.
    /// </summary>
    protected override void Open() => WindowHost.Open<GuildWarWnd>();
}
