/*
 * Plays the daily stage menu and the explorations through the windows a player would press. Each
 * test first prepares the player's record, by Reach or ComeBackWith, and then walks on from the
 * main screen. Two clocks matter: ServerAhead shifts the practice server's time against the real
 * one, and ServerTimeManager holds the client's. A test that wants a reward paid moves both by the
 * same span, while one that only wants the client to notice moves the second alone. ChooseHero and
 * FirstKind do the repeated steps in the exploration window.
 */
using Assets.Modules.Explores;
using Assets.Modules.Heros;
using Client.Tests.World.Map;
using ExploreSpace;
using GameCore;
using GameCore.CharactersGameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using HeroSpace;
using MapSpace;
using MonsterSpace;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests.World;

/// <summary>What lies beside the story: daily stages and explorations.</summary>
public sealed class SideContentFlowTests : MapTest
{
    [Fact]
    public void TheMenuLeadsToADailyStageAndBackOut()
    {
        Reach(flag: 108, lastWon: 100108);
        Player.Press<TopStatusBar>("ToAdventureStageBtn");
        // Any hero but the one already set will do, since only a different one makes the name in
        // the window change.
        var other = Get<HeroManager>().GetAll().First(hero => hero.SettingId != Character.SetHeroSettingId).SettingId;
        Character.SendChangeStatus(ChangeDataType.SetHero, "", other);
        Player.WaitFor(() => Player.Read<AdventureWnd>("TalkName") == Settings.Heros.Find(other)!.Name);
        Player.Press<AdventureWnd>("DungeonEntry");
        Assert.Equal($"{Settings.Strings.Format(721)}\nWin \"Cinderwing\", and then travel to Tidebreak Reef.", Player.ReadMessage());
        Player.Press<AdventureWnd>("DailyEntry");
        Player.Press(Player.Await<RemainsPointObj>());
        Player.Press(Player.Await<StageObj>());
        Player.Press<LaunchWnd>("CloseBtn");
        // Each step back uncovers one layer: first the list of places, then the screen titled
        // Adventures, then the main screen, whose button must work again.
        GoBack();
        Player.Await<RemainsPointObj>();
        GoBack();
        Assert.Equal("Adventures", Title);
        GoBack();
        Player.Press<TopStatusBar>("ToAdventureStageBtn");
        Player.Await<AdventureWnd>();
    }

    [Fact]
    public void ExplorationsCountDownAndPayOneAfterTheOther()
    {
        ComeBackWith(record =>
        {
            var player = record.Character.Id;
            // The last two of the four are sent exploring below, which leaves two to offer for the
            // first slot and, once one is chosen, one for the second.
            record.Heros = [.. new uint[] { 10001, 10003, 10004, 10005 }.Select(id => new HeroData(Guid.NewGuid(), player, id, 3))];
            record.Monsters = [new MonsterData(Guid.NewGuid(), player, 30015) { Level = 1, Star = 1, Gene = 101 }];
            record.Explores = [new() { Id = Guid.NewGuid(), ExploreType = 2, Hero1Id = record.Heros[2].Id, Hero2Id = record.Heros[3].Id, FinishTime = DateTime.Now.AddHours(1) }];
        });
        Player.Press<TopStatusBar>("ToExploreBtn");
        ChooseHero(0, "HeroSlot1", offered: 2);
        Assert.False(Player.CanPress(Spot.In(FirstKind(), "StartExploreBtn")));
        ChooseHero(0, "HeroSlot2", offered: 1);
        Player.Press(FirstKind(), "MonsterSlot");
        Player.Press(Player.Await<SelectMonsterObj>());
        // The second press must not start another exploration. The check for a single one with a
        // monster follows below.
        Player.PressTwice(Spot.In(FirstKind(), "StartExploreBtn"));
        Player.WaitFor(() => Player.Sees(Spot.In(Player.All<ExploreObj>()[0], "ExploringText")));
        // Accepts 00:00:50 to 00:01:00, so a countdown from one minute may already have lost up to
        // ten seconds.
        Assert.Matches("^00:(00:5|01:00)", Player.Read(FirstKind(), "ExploreSpendTime"));
        Assert.Single(Get<ExploreManager>().GetAll(), explore => explore.MonsterId != Guid.Empty);

        // Two hours outlast both the exploration with an hour left and the one of a minute, so two
        // reward lists are due.
        ServerAhead += TimeSpan.FromHours(2);
        Get<ServerTimeManager>().ServerTime += TimeSpan.FromHours(2);
        Player.Press<AlertRewardList>("OKClickBtn");
        // The first list has to be gone, or the next press could meet it instead of the second.
        Player.AwaitGone<AlertRewardList>();
        Player.Press<AlertRewardList>("OKClickBtn");
        Assert.Empty(Get<ExploreManager>().GetAll());
        Assert.False(Get<ExploreManager>().NowGetReward);

        // Everybody is free again. Who was chosen for one kind waits while others set out for another.
        ChooseHero(0, "HeroSlot1", offered: 4);
        ChooseHero(1, "HeroSlot1", offered: 3);
        ChooseHero(1, "HeroSlot2", offered: 2);
        Player.Press(Player.All<ExploreObj>()[1], "StartExploreBtn");
        Player.WaitFor(() => Player.Sees(Spot.In(Player.All<ExploreObj>()[1], "ExploringText")));
        Assert.Single(FirstKind().ExploreHeros);
        // Two of the four are away. The hero already in this slot is still offered for it, so the
        // count is 2 and not 1.
        ChooseHero(0, "HeroSlot1", offered: 2);

        // The map says when they are back.
        GoBack();
        Player.AwaitGone<ExploreWnd>();
        Assert.False(Player.Sees<TopStatusBar>("ExploreAlert"));
        // The server's clock stays behind here: the alert comes from the client's own time.
        Get<ServerTimeManager>().ServerTime += TimeSpan.FromHours(2);
        Player.WaitFor(() => Player.Sees<TopStatusBar>("ExploreAlert"));
    }

    [Fact]
    public void AnExplorationPaysThePlayerWhoLooksAgainAfterALostAnswer()
    {
        // It is noon, or two hours later another day would begin with its own windows.
        var noon = ServerAhead = DateTime.Today.AddHours(12) - DateTime.Now;
        ComeBackWith(record =>
        {
            record.Heros = [.. new uint[] { 10001, 10003 }.Select(id => new HeroData(Guid.NewGuid(), record.Character.Id, id, 3))];
            // The clock was ahead when they left.
            record.Explores = [new() { Id = Guid.NewGuid(), ExploreType = 1, Hero1Id = record.Heros[0].Id, Hero2Id = record.Heros[1].Id, FinishTime = DateTime.Now.AddDays(2) }];
        });
        Player.Press<TopStatusBar>("ToExploreBtn");
        FirstKind();

        // The server fails at whatever it is asked, and gives up the line.
        ServerAhead = TimeSpan.MaxValue;
        // The client now believes the exploration to be over and asks for the reward, which the
        // server can't answer.
        Get<ServerTimeManager>().ServerTime += TimeSpan.FromHours(2);
        Player.WaitFor(() => !Network.Connected);
        // Set only after the line is down, and to the same two hours the client has moved, so that
        // both agree again at 14:00.
        ServerAhead = noon + TimeSpan.FromHours(2);
        Assert.Equal(Settings.GetString(SharedStrings.AnswerLost), Player.ReadMessage());
        Player.AwaitGone<ExploreWnd>();
        Player.Press<TopStatusBar>("ToExploreBtn");
        Player.Press<AlertRewardList>("OKClickBtn");
        Player.AwaitGone<AlertRewardList>();
        Assert.Empty(Get<ExploreManager>().GetAll());
        Forgive("failed", "Reconnect", "Send Relogin", "HandleEndPointClose", "Network not connected");
    }

    /// <summary>
    /// Puts the first hero offered into a slot of the given kind, which is an index into the list.
    /// Cards without a hero are left out of the count, and the count is checked before the press
    /// changes it.
    /// </summary>
    private static void ChooseHero(int kind, string slot, int offered)
    {
        FirstKind();
        Player.Press(Player.All<ExploreObj>()[kind], slot);
        var hero = Player.Await<HeroListObj>(card => card.Hero != null);
        Assert.Equal(offered, Player.All<HeroListObj>().Count(card => card.Hero != null));
        Player.Press(hero);
    }

    /// <summary>
    /// Fetches the list again after the pause instead of returning what it awaited, so the caller
    /// gets the object that is there once the window has settled.
    /// </summary>
    private static ExploreObj FirstKind()
    {
        Player.Await<ExploreObj>();
        Player.Pass(0.6f);
        return Player.All<ExploreObj>()[0];
    }
}
