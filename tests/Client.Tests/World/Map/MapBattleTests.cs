/*
 * Covers the way from the map into a battle and back, and where the hub leads afterwards. Tests
 * that fight press through to the launch window and let Win report the victory, then look at what
 * has opened on the map. The others write a target into BattleManager, as if a battle had just
 * ended, and enter the hub to see which window or map it brings up.
 */
using Assets.Modules.Battle;
using MapSpace;
using Vyr.Activities;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.SignIn;
using Vyr.Ui;

namespace Client.Tests.World.Map;

public class MapBattleTests : MapTest
{
    [Fact]
    public void A_stage_is_fought_from_the_map_and_the_next_is_open_afterwards()
    {
        Reach(flag: 0, lastWon: 0);
        Player.Press(Point(Shore));
        Assert.Equal([NameOf(100101)], ListedStages());
        Player.Press(Player.Await<StageObj>());
        Player.Press<LaunchWnd>("LaunchBtn");
        Win(100101);
        Player.WaitFor(() => Map.NextRemainsPoint?.m_ID == Village);
        Player.Press(Point(Shore));
        Assert.Equal([NameOf(100102)], ListedStages());
    }

    [Fact]
    public void Winning_an_event_opens_the_area_behind_it()
    {
        Reach(flag: 201, lastWon: 100203, standingOn: Mine);
        Player.Press<TopStatusBar>("FocusNextStageAreaBtn");
        AwaitHeroOn(1);
        Player.Press(Point(1, MapPoint.PointType.EventPoint));
        Assert.Equal("Recommended Lv.15", Player.Read<LaunchWnd>("RecommendLv"));
        Player.Press<LaunchWnd>("LaunchBtn");
        Win(100290);
        // The hero still stands on the event's point, while the goal has moved on to the area
        // behind it.
        Assert.Equal((MapPoint.PointType.EventPoint, Reef), (Map.StandingPoint!.m_Type, Map.NextRemainsPoint!.m_ID));
    }

    [Fact]
    public void After_a_battle_that_names_no_way_back_the_map_is_free()
    {
        Reach(flag: 105, lastWon: 100108);
        Player.Press(Point(Shore));
        // The area lists more than one stage, so the row is picked by its name.
        Player.Press(Player.Await<StageObj>(row => Player.Read(row, "StageName") == NameOf(300201)));
        Player.Press<LaunchWnd>("LaunchBtn");
        Win(300201);
        Player.Press(Point(Wood));
        AwaitHeroOn(Wood);
    }

    [Fact]
    public void An_event_is_open_again_after_its_battle_while_it_lasts()
    {
        Reach(flag: 202, lastWon: 100203, eventFlag: 1);
        var battles = Get<BattleManager>();
        (battles.toTargetWnd, battles.param) = (ToTargetWnd.WeekActivity, 8);
        EnterHub();
        Player.Await<WeeklyActivityWnd>();
        Assert.False(Player.Sees<WeeklyActivityStageListWnd>());
        GoBack();
        Player.WaitFor(() => Player.Sees<TopStatusBar>("ToAdventureStageBtn"));

        battles.toTargetWnd = ToTargetWnd.WeekActivity;
        // ToList is needed: a query run again after Show has been cleared would find nothing to
        // restore.
        var events = Settings.WeeklyActivitys.Where(activity => activity.Show).ToList();
        events.ForEach(activity => activity.Show = false);
        // The target is set as before, but no activity is shown while the hub is entered, so its
        // window must stay away. The flags are put back before the check.
        EnterHub();
        events.ForEach(activity => activity.Show = true);
        Assert.False(Player.Sees<WeeklyActivityWnd>());
    }

    [Fact]
    public void Who_signs_in_anew_is_not_led_back_to_a_battle()
    {
        Reach(flag: 202, lastWon: 100203, eventFlag: 1);
        (Get<BattleManager>().toTargetWnd, Get<BattleManager>().param) = (ToTargetWnd.WeekActivity, 8);
        LoadingCanvas.LeaveForTitle();
        Player.Await<LogoScreen>();
        ComeIn();
        // The button is awaited first, because the window would be missing anyway while the hub is
        // still loading.
        Player.WaitFor(() => Player.Sees<TopStatusBar>("ToAdventureStageBtn"));
        Assert.False(Player.Sees<WeeklyActivityWnd>());
    }

    [Theory]
    [InlineData(202u, 100203u, 31u, 700101u, "Before the Voyage")]
    [InlineData(204u, 100208u, 32u, 700102u, "A Song to Keep")]
    public void The_way_back_from_an_old_tale_leads_to_its_map(uint flag, uint lastWon, uint tale, uint battle, string title)
    {
        Reach(flag, lastWon, eventFlag: 1);
        (Get<BattleManager>().toTargetWnd, Get<BattleManager>().uSelectHistoryStageArea) = (ToTargetWnd.History, tale);
        EnterHub();
        AwaitHeroOn(battle);
        Assert.Equal(title, Title);
        Player.Press(Point(battle, MapPoint.PointType.History));
        Player.Press<LaunchWnd>("CloseBtn");
        // The first return leaves the tale's map, the second the choice of tales, after which the
        // hero is back where Reach placed him.
        GoBack();
        GoBack();
        AwaitHeroOn(Shore);
    }
}
