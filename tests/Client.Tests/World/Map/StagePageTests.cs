/*
 * Checks the page that slides over the map with a list of stages or areas, and the other windows
 * reached from map points and the status bar. Most tests open something, return, and then show
 * that the map is usable again, by a walk, a free lock or an unchanged view. Waits on the page and
 * its lock separate the steps, since presses during a slide are a case of their own.
 */
using MapSpace;
using PvpSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Quests;
using Vyr.Social;
using Vyr.Ui;

namespace Client.Tests.World.Map;

public class StagePageTests : MapTest
{
    [Fact]
    public void An_area_lists_difficult_stages_first_and_no_won_story_and_the_view_comes_back()
    {
        Reach(flag: 105, lastWon: 100108);
        var view = Map.WorldMapAxisPosition;
        // The second round starts from what the first left behind, so a view or title that was not
        // restored would show.
        for (var i = 0; i < 2; i++)
        {
            Player.Press(Point(Shore));
            // No stage of the won story, such as 100101, is listed any more; 200101, the difficult
            // one, comes before 300201.
            Assert.Equal([NameOf(200101), NameOf(300201)], ListedStages());
            Assert.Equal(("Gullwing Shore", 0.15f), (Title, Map.WorldMapAxisPosition.Z));
            GoBack();
            Player.WaitFor(() => !Wnd.IsStagePageShow);
            Player.Press<TopStatusBar>("ToQuestBtn");
            Player.Await<QuestWnd>();
            GoBack();
            Player.AwaitGone<QuestWnd>();
            Player.Pass(0.5f);
            Assert.Equal(view, Map.WorldMapAxisPosition);
        }
    }

    [Fact]
    public void A_return_during_the_slide_leaves_the_button_working()
    {
        Player.Press(Point(Shore));
        Player.WaitFor(() => Title != "");
        // The title is set while the slide still holds the lock, which makes it the sign that the
        // slide is under way.
        Assert.True(Wnd.Lock);
        // Called directly, so the return arrives in spite of the lock. The ordinary return a
        // second later must still close the page and free the button.
        TopStatusBar.Instance!.PlayReturnAction();
        Player.Pass(1);
        GoBack();
        Player.WaitFor(() => !Wnd.IsStagePageShow && !Wnd.Lock);
        Assert.True(Player.CanPress<TopStatusBar>("ToLeftPageBtn"));
    }

    [Fact]
    public void A_full_window_puts_the_page_away()
    {
        Player.Press(Point(Shore));
        ListedStages();
        Player.Press<TopStatusBar>("AccountDetailBtn");
        Player.Await<AccountDetailWnd>();
        GoBack();
        Player.AwaitGone<AccountDetailWnd>();
        // Returning from the account window leads to the bare map, not to the list that was open
        // before.
        Assert.False(Wnd.IsStagePageShow);
        Player.Press(Point(Village));
        AwaitHeroOn(Village);
    }

    [Theory]
    [InlineData(ShortCutMode.DaliyStage, 11u, 400101u, "Daily training")]
    [InlineData(ShortCutMode.HardStage, 21u, 200101u, "Difficult battles")]
    [InlineData(ShortCutMode.Stage, Wood, 300301u, "Patrols")]
    public void A_shortcut_leads_from_its_areas_to_their_stages_and_back(ShortCutMode mode, uint area, uint first, string title)
    {
        Reach(flag: 105, lastWon: 100108);
        var stage = Settings.Stages.Find(first)!;
        // OnLoadFinished runs again so that whatever it derives from openCycles matches the
        // emptied list.
        stage.openCycles = [];
        stage.OnLoadFinished();
        // The daily page is opened by a call; the other two have a button named after the mode,
        // such as ToHardStageBtn. That one is pressed twice, and the page must still open
        // properly.
        if (mode == ShortCutMode.DaliyStage)
            Wnd.ClickShowStagePage(mode);
        else
            Player.PressTwice<TopStatusBar>($"To{mode}Btn");
        var row = Player.Await<RemainsPointObj>(one => one.m_StageAreaSetting!.Id == area);
        Player.Pass(1);
        Player.Press(row, "Ground");
        // In this mode a press on the row only sends the hero to the area, and EnterButton opens
        // the list. In the other two the row itself opens it.
        if (mode == ShortCutMode.Stage)
        {
            AwaitHeroOn(area);
            Player.Press(row, "EnterButton");
        }

        Assert.Equal(NameOf(first), ListedStages()[0]);
        Player.Pass(1);
        GoBack();
        // The first return goes from the stages to the areas, with the title of the mode; the
        // second closes the page.
        Player.WaitFor(() => Title == title && Player.Sees<MapWnd>("AreaView"));
        Player.Pass(1);
        GoBack();
        Player.WaitFor(() => !Wnd.IsStagePageShow);
    }

    [Fact]
    public void An_event_with_a_difficult_form_lists_both()
    {
        Reach(flag: 201, lastWon: 100203, standingOn: Mine);
        // Param2 names the difficult stage. With it the event opens a list, difficult stage first;
        // without it the launch window comes at once.
        Settings.EventPoints.Find(1)!.Param2 = 200101;
        Player.Press<TopStatusBar>("FocusNextStageAreaBtn");
        AwaitHeroOn(1);
        // The first press brought the hero to the event; now that he stands there, the second
        // opens it.
        Player.Press<TopStatusBar>("FocusNextStageAreaBtn");
        Assert.Equal([NameOf(200101), NameOf(100290)], ListedStages());
    }

    [Fact]
    public void An_arenas_point_opens_the_arena()
    {
        Reach(flag: 202, lastWon: 100203, standingOn: Colosseum, eventFlag: 1);
        // The hero already stands on this point, so one press opens its window without a walk.
        Player.Press(Point(Colosseum));
        Player.Await<PvpWnd>();
    }

    [Fact]
    public void The_list_of_villages_marks_a_new_quest_once_somebody_has_it()
    {
        Player.Press<TopStatusBar>("ToTownBtn");
        Assert.False(Player.Sees(Spot.In(Player.Await<RemainsPointObj>(), "QuestMarkObj")));
        // With the first stage won and the flag at 102 the mark appears on the same row that had
        // none at the start.
        Reach(flag: 102, lastWon: 100101);
        Player.Press<TopStatusBar>("ToTownBtn");
        Assert.True(Player.Sees(Spot.In(Player.Await<RemainsPointObj>(), "QuestMarkObj")));
    }

    [Fact]
    public void A_village_that_cannot_open_leaves_the_map_free()
    {
        // Without its canvas the village cannot be shown. The first press only walks there; the
        // second tries to open it and fails.
        Scenes.FindRoot("VillageCanvas")!.Destroy();
        Player.Press(Point(Village));
        AwaitHeroOn(Village);
        Player.Press(Point(Village));
        // The logged error is expected and must not fail the test. What counts is that the hero
        // can walk on afterwards.
        Forgive("canvas not found");
        Player.Press(Point(Shore));
        AwaitHeroOn(Shore);
    }

    [Fact]
    public void The_old_tales_borrow_the_map_and_give_it_back()
    {
        Reach(flag: 202, lastWon: 100203, eventFlag: 1);
        Player.Press<TopStatusBar>("ToRightPageBtn");
        Player.Press<ScrectAreaWnd>("HistoryBtn");
        Player.WaitFor(() => Player.Sees<HistorySelectWnd>("CrystalArea") && Map.IsInitFinish);
        Player.Pass(1);
        Player.PressInVain(Spot.In<HistorySelectWnd>("Crystal2/CrystalBtn"));
        // The choice of tales empties the map, and Crystal2 brings no points either; Crystal1 puts
        // the tale's own points on it.
        Assert.Empty(Points);
        Player.Press<HistorySelectWnd>("Crystal1/CrystalBtn");
        AwaitHeroOn(700101);
        GoBack();
        Assert.Equal("Old tales", Title);
        GoBack();
        Player.AwaitGone<HistorySelectWnd>();
        AwaitHeroOn(Shore);
        Player.Press(Point(Wood));
        AwaitHeroOn(Wood);
    }

    [Fact]
    public void The_guide_shows_the_next_stage_and_its_rewards()
    {
        Assert.Equal($"Prize in Quests after {NameOf(100101)}", Player.Read<FocusNextStageAreaBtn>("NextTitleStageName"));
        Reach(flag: 101, lastWon: 100101);
        Assert.Equal($"Prize in Quests after {NameOf(100102)}", Player.Read<FocusNextStageAreaBtn>("NextTitleStageName"));
        Player.Press<FocusNextStageAreaBtn>("Next");
        Assert.Contains(NameOf(100102), Player.Read<AlertGoalRewardList>("Title"));

        // The prize for the first stage waits, and the quest for the second has not begun.
        Reach(flag: 101, lastWon: 100102);
        // With 100102 won the label goes on to 100104, not to 100103.
        Assert.Equal($"Prize in Quests after {NameOf(100104)}", Player.Read<FocusNextStageAreaBtn>("NextTitleStageName"));
    }

    [Fact]
    public void The_hunting_page_shows_its_grounds_once()
    {
        var page = WindowHost.Open<HuntingSeasonWnd>()!;
        Player.Pass(0.2f);
        // Drawing the map a second time must replace the points; added ones would give 41, 42, 41,
        // 42.
        page.UpdateMap();
        Assert.Equal([41u, 42u], Player.All<StagePoint>().Select(point => point.m_ID));
        Player.Press<HuntingSeasonWnd>("CloseBtn");
        Player.AwaitGone<HuntingSeasonWnd>();
    }

    [Fact]
    public void The_probe_stops_beyond_the_land()
    {
        // The box is 1.1 wide around x = 0 and ends at 0.55, so the probe has to come to rest just
        // past that edge, at 0.6.
        new SceneObject("mesh3DMap") { Position = new(0, 0, -50) }.Add<BoxCollider>().Size = new(1.1f, 0, 1.1f);
        var probe = new SceneObject("probe") { Position = new(0, 0, -50) }.Add<CheckMapRange>();
        StepUntilDone(probe.StartRoutine(probe.GOCheck(3)));
        Assert.Equal(0.6f, probe.Object.Position.X, 0.001f);
    }
}
