/*
 * Plays the guild war from the map through a battle and back, watching tickets, honor and the
 * windows around them. The constructor prepares the player and founds a guild by command. A test
 * then usually calls OpenMap, goes to a place with Enter or Deploy, and waits with AwaitMap or
 * AwaitHome until the screen has settled. Enter stops at the board before the fight, while Deploy
 * goes on to the first turn, and that difference decides whether a ticket is spent.
 */
using System.Numerics;
using Assets.Modules.Coins;
using Assets.Modules.Guilds;
using Assets.Modules.ServerValues;
using BattleSpace;
using Client.Tests.Battle.Window;
using GameCore.GuildsGameCore;
using GameCore.ServerValuesGameCore;
using GuildSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Ui;
using Vyr.Units;

namespace Client.Tests.Social;

/// <summary>The leader of a new guild, which has no honor yet.</summary>
public sealed class GuildWarFlowTests : BattleFlowTest
{
    /// <summary>
    /// The guild is founded without its screens. The answer comes later, so the constructor waits
    /// until the client knows its guild; the tests rely on that.
    /// </summary>
    public GuildWarFlowTests()
    {
        ComeBackWith(record =>
        {
            (record.Character.Level, record.Character.MainTalkFlag, record.Character.Name) = (12, 105, "Annabel");
            foreach (var hero in record.Heros)
                hero.Level = 12;
        });
        Get<GuildManager>().SendGuildCmd(new GuildCmd(GuildCmd.CmdType.CreateGuild) { StringVal = "Owls" });
        Player.WaitFor(() => Get<GuildManager>().GetSelfGuild() != null);
    }

    /// <summary>
    /// Null while the map is closed, which is how the waits below recognise that it has gone.
    /// </summary>
    private static GuildWarMapWnd? Map => WindowHost.Find<GuildWarMapWnd>();

    /// <summary>
    /// Wins one battle and follows the 160 honor it earns through the result, the map, the rewards
    /// and the guild's list.
    /// </summary>
    [Fact]
    public void ABattleEarnsHonorAndLeadsBackToTheMap()
    {
        MainScreen.Instance!.MoveRight();
        Player.Press<ScrectAreaWnd>("GuildBtn");
        Player.PressTwice<GuildWnd>("GuildWarBtn");
        AwaitMap();
        Assert.Equal(("Tickets: 5", true), (Read("Ticket"), Player.Sees<GuildWarMapWnd>("NotHaveTotalHonor")));
        Deploy("Crab Ford");
        Player.Press<BattleWnd>("AutoButton");
        Player.WaitFor(() => WindowHost.Find<PvpResult>() != null);
        Player.WaitFor(() => Player.Sees<PvpResult>("DropOkBtn") && Player.CanPress<PvpResult>("DropOkBtn"));
        // The next reward stands at 500, and 500 - 160 leaves 340.
        Assert.Equal("340 more honour to the next reward", Player.Read<PvpResult>("NextHonorTip"));
        Player.Press<PvpResult>("DropOkBtn");

        AwaitMap();
        Assert.Equal(("Tickets: 4", "160", "20% done"), (Read("Ticket"), Read("TotalHonorVal"), Player.Read(Point("Crab Ford"), "Completion")));
        // One reward is new: 160 honor reaches the step at 100 but not the one at 500, as the two
        // rows below confirm.
        Assert.Equal((30, "1"), (Get<CoinManager>().GuildCoin, Read("NewPersonRecordCount")));
        Player.Press<GuildWarMapWnd>("PersonHonorBtn");
        Player.Await<PersonHonorRewardObj>(row => Player.Read(row, "Honor") == "100" && Player.Sees(Spot.In(row, "GetArea")));
        Player.Await<PersonHonorRewardObj>(row => Player.Read(row, "Honor") == "500" && !Player.Sees(Spot.In(row, "GetArea")));
        Player.Press<PersonHonorRewardWnd>("CloseBtn");
        // Having looked at the rewards takes the mark off the button.
        Player.WaitFor(() => !Player.Sees<GuildWarMapWnd>("NewPersonRecord"));
        Player.Press<GuildWarMapWnd>("GuildDetailBtn");
        Player.Await<GuildMemberHonorObj>(row => Player.Read(row, "Name") == "Annabel" && Player.Read(row, "Honor") == "160");
        Player.Press<GuildHonorInfoWnd>("CloseBtn");
        // Made-up data for a case that the real guild does not have: Idler is a member without any
        // honor and must still get a row.
        var standing = new GuildData
        {
            MemberCnt = 1,
            GuildMembers = [new() { Name = "Knocker", m_MemberType = (byte)MemberType.Joiner }, new() { Name = "Idler", m_MemberType = (byte)MemberType.Member }],
        };
        WindowHost.Open<GuildHonorInfoWnd>()!.SetData(new GuildWarData { guildData = standing });
        Player.Await<GuildMemberHonorObj>(row => Player.Read(row, "Name") == "Idler");
        Player.Press<GuildHonorInfoWnd>("CloseBtn");
        Player.Press<GuildWarMapWnd>("GuildRankingBtn");
        // Ranks are sorted first, since the rows may come in any order; the four guilds must hold
        // places 1 to 4 without a gap.
        Player.WaitFor(() => Player.All<GuildRankObj>().Select(row => row.rank).Order().SequenceEqual([1, 2, 3, 4]));
        Player.Press<WarRankingWnd>("CloseBtn");
        Player.Press<GuildWarMapWnd>("TotalRankRewardBtn");
        Player.Await<WarRankRewardObj>(row => Player.Read(row, "TotalRank") == "Place 4~10");
        Player.Press<WarRankRewardWnd>("CloseBtn");

        Player.PressTwice<GuildWarMapWnd>("BackBtn");
        AwaitHome();
    }

    /// <summary>
    /// A lost battle also uses up a ticket and tires the heroes, but brings no honor.
    /// </summary>
    [Fact]
    public void ARoutCountsTooAndItsHeroesRestForTheDay()
    {
        OpenMap();
        Deploy("Crow Citadel");
        // Noted before the defeat, because the units are needed afterwards to check that each hero
        // sent counts as having fought.
        var sent = Board.PlayerBirthUnits.Select(unit => unit.m_BHero!).ToArray();
        Defeat(Board.GetPlayerBattleUnitList);
        Assert.Equal("Lost with honour", Player.Read<BattleWnd>("Emblem/Words"));
        Player.Await<PvpResult>();
        Assert.Equal((false, true), (Player.Sees<PvpResult>("WinLetters"), Player.Sees<PvpResult>("RoutLetters")));
        Player.Press<PvpResult>("DropOkBtn");
        AwaitMap();
        Assert.Equal(("Tickets: 4", true), (Read("Ticket"), Player.Sees<GuildWarMapWnd>("NotHaveTotalHonor")));
        Assert.All(sent, hero => Assert.True(EditPartyObj.HasFought(GameCore.BattleGameCore.BattleType.GuildWar, hero)));
    }

    /// <summary>
    /// Retreating before the launch is free, and the question has to say so.
    /// </summary>
    [Fact]
    public void WhoOnlyLooksAtTheBoardKeepsTheTicket()
    {
        OpenMap();
        Enter("Crab Ford");
        Player.Press<BattleWnd>("MenuButton");
        Player.Press<BattleSettingWnd>("ReturnLoseButton");
        Assert.Equal("Retreat? The battle has not begun, so it costs nothing.", Player.Read<AlertYesNo>("Message"));
        Player.Press<AlertYesNo>("OKClickBtn");
        AwaitMap();
        Assert.Equal("Tickets: 5", Read("Ticket"));
    }

    /// <summary>
    /// The game is ended twice, once on the board before the launch and once in the first turn;
    /// only the second costs a ticket.
    /// </summary>
    [Fact]
    public void EndingTheGameCostsTheTicketOnlyOnceTheFightHasBegun()
    {
        OpenMap();
        Enter("Crab Ford");
        // Comes back with the record unchanged, which amounts to ending the game and starting it
        // again.
        ComeBackWith(_ => { });
        OpenMap();
        Assert.Equal("Tickets: 5", Read("Ticket"));
        Deploy("Crab Ford");
        ComeBackWith(_ => { });
        OpenMap();
        Assert.Equal("Tickets: 4", Read("Ticket"));
    }

    [Fact]
    public void WithoutAnAnswerOrAGuildTheMapLeadsHome()
    {
        OpenMap();
        // Kept from before leaving, so that the client can be made to believe further down that it
        // still has this guild.
        var guild = Get<GuildManager>().GetSelfGuild()!;
        Get<GuildManager>().SendGuildCmd(new GuildCmd(GuildCmd.CmdType.ExitGuild, guild.GID));
        AwaitHome();

        // The server knows better, and answers with nothing.
        Get<GuildManager>().UpdateGuild([guild]);
        MainScreen.Instance!.GoToGuildWar();
        // The map opens on the strength of what the client believes, and closes again when the
        // server has no war data to give.
        Assert.NotNull(Map);
        AwaitHome();
    }

    [Fact]
    public void PagesTurnWhereTheLayoutAllowsIt()
    {
        OpenMap();
        Assert.Equal(("1/1", false), (Read("PageVal"), Player.Sees<GuildWarMapWnd>("NextPageBtn")));
        // The layout has one page, so a second is forced and the map shown anew to bring out the
        // page buttons.
        Map!.MaxPage = 2;
        Map.Show(fromMap: true, resetLoading: true);
        AwaitMap();
        Player.WaitFor(() => Player.Sees<GuildWarMapWnd>("NextPageBtn"));
        Player.Pass(1);
        Player.Press<GuildWarMapWnd>("NextPageBtn");
        Player.Pass(1);
        Assert.Equal("2/2", Read("PageVal"));
        // On the second page, Crow Citadel has been pushed out to the left.
        Assert.True(Point("Crow Citadel").Object.Position.X < -640);
        Player.Press<GuildWarMapWnd>("LastPageBtn");
        Player.Pass(1.5f);
        // Back on the first page, the hero figure has to stand at Crab Ford again.
        Assert.Same(Point("Crab Ford").SdArea, Map.Object.GetBelow<ImageHeroAni>()!.Object.Parent);
    }

    [Fact]
    public void TheOverviewListsMoreWhenPulledAndLeadsToTheMapWhileTheWarRuns()
    {
        WindowHost.Open<GuildWarWnd>();
        var list = Spot.In<GuildWarWnd>("GuildRankView");
        // The list begins with 4 guilds, and pulling it fetches 3 more.
        Player.WaitFor(() => list.Target!.Get<ListView>()!.Count == 4);
        Player.Drag(list, new Vector2(0, 340));
        Player.WaitFor(() => list.Target!.Get<ListView>()!.Count == 7);
        Player.Press<GuildWarWnd>("LaunchBtn");
        AwaitMap();

        // Ends the war on the client while the map is open, so pressing a place must give a
        // message and no launch window.
        Get<ServerValueManager>().UpdateServerValue([new(ServerValueData.Type.GuildWar, 0)]);
        Player.Press(Point("Cinder Pit"));
        Assert.Equal("There is no war at the moment.", Player.ReadMessage());
        Player.Press<GuildWarMapWnd>("BackBtn");
        Player.WaitFor(() => Map == null);
        // Asking for the guild again brings an answer that refreshes the overview, and LaunchBtn
        // goes with the war over.
        Get<GuildManager>().SendGuildCmd(new GuildCmd(GuildCmd.CmdType.GetSelfGuild));
        Player.WaitFor(() => !Player.Sees<GuildWarWnd>("LaunchBtn"));
        Assert.Equal("No place yet", Player.Read<GuildWarWnd>("TotalRank1"));
        Player.Press<TopStatusBar>("ReturnBtn");
        AwaitHome();
    }

    private static string Read(string name) => Player.Read<GuildWarMapWnd>(name);

    /// <summary>
    /// Needs the map open. Single fails when no place, or more than one, bears the name.
    /// </summary>
    private static WarStagePoint Point(string name) => Map!.Object.GetAllBelow<WarStagePoint>().Single(point => point.XmlStageArea!.Name == name);

    private static void OpenMap()
    {
        MainScreen.Instance!.GoToGuildWar();
        AwaitMap();
    }

    /// <summary>
    /// The map is ready once its places have been built and the loading cover is gone; a press
    /// before that could be lost.
    /// </summary>
    private static void AwaitMap() => Player.WaitFor(() => Map?.Object.GetBelow<WarStagePoint>() != null && !Get<LoadingCanvas>().m_LoadingShowObj.Active);

    /// <summary>
    /// Beyond the map being closed, the main screen must be usable again, so two of its buttons are
    /// tried for being pressable.
    /// </summary>
    private static void AwaitHome()
    {
        Player.WaitFor(() => Map == null && !Get<LoadingCanvas>().m_LoadingShowObj.Active && Player.Sees<TopStatusBar>("ToQuestBtn"));
        Assert.True(Player.CanPress<TopStatusBar>("ToQuestBtn") && Player.CanPress<TopStatusBar>("MailBtn") && MainScreen.Instance!.MapScreen!.Object.Active);
    }

    /// <summary>
    /// Returns in the first turn, when the fight has begun and the ticket is spent.
    /// </summary>
    private static void Deploy(string place)
    {
        Enter(place);
        Player.Press<BattleWnd>("AutoSetPartyBtn");
        Player.Pass(0.7f);
        Player.Press<BattleWnd>("LaunchBtn");
        AwaitTurn(1);
    }

    /// <summary>
    /// Ends on the board with the battle ready but not launched. The double presses must still lead
    /// to a single launch window and a single battle.
    /// </summary>
    private static void Enter(string place)
    {
        Player.PressTwice(Point(place));
        Player.Await<GuildWarLaunchWnd>();
        Assert.Equal(place, Player.Read<GuildWarLaunchWnd>("Title"));
        Player.PressTwice<GuildWarLaunchWnd>("LaunchBtn");
        Player.WaitFor(() => BattleWnd.Instance is { IsReady: true });
        Player.Pass(0.7f);
    }
}
