using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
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
        Assert.Equal("Recommended Lv.14", Player.Read<LaunchWnd>("RecommendLv"));
        Player.Press<LaunchWnd>("LaunchBtn");
        Win(100290);
        Assert.Equal((MapPoint.PointType.EventPoint, Reef), (Map.StandingPoint!.m_Type, Map.NextRemainsPoint!.m_ID));
    }

    [Fact]
    public void After_a_patrol_the_page_of_its_area_is_open_with_all_its_stages()
    {
        Reach(flag: 105, lastWon: 100108);
        Player.Press(Point(Shore));
        var stages = ListedStages();
        Player.Press(Player.Await<StageObj>(row => Player.Read(row, "StageName") == NameOf(300201)));
        Player.Press<LaunchWnd>("LaunchBtn");
        Win(300201);
        Assert.Equal(stages, ListedStages());
        GoBack();
        Player.WaitFor(() => !Wnd.IsStagePageShow);
    }

    [Theory]
    [InlineData(StageType.Daily), InlineData(StageType.Repeat), InlineData(StageType._Difficult)]
    public void After_a_battle_the_list_is_open_in_which_it_was_chosen(StageType kind)
    {
        Reach(flag: 202, lastWon: 100203, eventFlag: 1);
        var stage = Settings.Stages.First(stage => stage.StageType == kind && stage.Open);
        Get<BattleManager>().SetSrtting(new M2C_BattleStart { uStageID = stage.Id });
        EnterHub();
        Player.Press(Player.Await<StageObj>(row => Player.Read(row, "StageName") == stage.Name));
        Player.Press<LaunchWnd>("CloseBtn");
        GoBack();
        Player.Await<RemainsPointObj>();
        GoBack();
        EnterHub();
        Assert.False(Player.Sees<StageObj>());
    }

    [Fact]
    public void After_an_event_battle_the_others_are_listed_while_the_event_lasts()
    {
        Reach(flag: 202, lastWon: 100203, eventFlag: 1);
        var battle = new M2C_BattleStart { uStageID = Settings.Stages.First(stage => stage.StageType == StageType.Event && stage.Open).Id };
        Get<BattleManager>().SetSrtting(battle);
        EnterHub();
        Player.Press<WeeklyActivityStageListWnd>("ReturnBtn");
        GoBack();
        Player.AwaitGone<WeeklyActivityWnd>();

        Get<BattleManager>().SetSrtting(battle);
        var events = Settings.WeeklyActivitys.Where(activity => activity.Show).ToList();
        events.ForEach(activity => activity.Show = false);
        EnterHub();
        events.ForEach(activity => activity.Show = true);
        Assert.False(Player.Sees<WeeklyActivityWnd>());
    }

    [Fact]
    public void Who_signs_in_anew_is_not_led_back_to_a_battle()
    {
        Reach(flag: 202, lastWon: 100203, eventFlag: 1);
        var battles = Get<BattleManager>();
        battles.SetSrtting(new M2C_BattleStart { uStageID = 800101 });
        (battles.toTargetWnd, battles.param, battles.LastWasAdventure) = (ToTargetWnd.WeekActivity, 8, true);
        LoadingCanvas.LeaveForTitle();
        Player.Await<LogoScreen>();
        ComeIn();
        Player.WaitFor(() => Player.Sees<TopStatusBar>("ToAdventureStageBtn"));
        Assert.False(Player.Sees<WeeklyActivityWnd>());
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void The_way_back_from_an_event_battle_is_the_way_there(bool byAdventures)
    {
        Reach(flag: 202, lastWon: 100203, eventFlag: 1);
        var festival = Settings.WeeklyActivitys.First().Name;
        if (byAdventures)
        {
            Player.Press<TopStatusBar>("ToAdventureStageBtn");
            Player.Press(Player.Await<ActivityPointObj>(entry => Player.Read(entry, "Title") == festival));
        }
        else
        {
            Player.Press<TopStatusBar>("ActivityBtn");
        }

        Player.Press<WeeklyActivityWnd>("QuestBtn");
        Player.Press(Player.Await<StageObj>(row => Player.Read(row, "StageName") == NameOf(800101)), "Ground");
        Player.Press<LaunchWnd>("LaunchBtn");
        Win(800101);
        Player.Press<WeeklyActivityStageListWnd>("ReturnBtn");
        GoBack();
        Player.AwaitGone<WeeklyActivityWnd>();
        if (byAdventures)
        {
            Player.WaitFor(() => Title == "Adventures" && Player.Sees<ActivityPointObj>());
            GoBack();
        }

        Player.WaitFor(() => Player.Sees<TopStatusBar>("ToAdventureStageBtn"));
    }

    [Fact]
    public void The_way_back_from_an_old_tale_leads_to_its_map()
    {
        Reach(flag: 202, lastWon: 100203, eventFlag: 1);
        (Get<BattleManager>().toTargetWnd, Get<BattleManager>().uSelectHistoryStageArea) = (ToTargetWnd.History, 31);
        EnterHub();
        AwaitHeroOn(700101);
        Assert.Equal("Before the Voyage", Title);
        Player.Press(Point(700101, MapPoint.PointType.History));
        Player.Press<LaunchWnd>("CloseBtn");
        GoBack();
        GoBack();
        Player.Press<ScrectAreaWnd>("HistoryBtn");
    }
}
