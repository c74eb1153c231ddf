/*
 * Moves the hero and the view across the map by taps, drags, fingers and the status bar. Walks are
 * observed through the hero's state, shadow and position, and tests that interrupt one rely on
 * short passes of time to act before he arrives. Other tests ask the map for its goal and its
 * tracks, or measure what an idle step allocates.
 */
using System.Numerics;
using MapSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Story;

namespace Client.Tests.World.Map;

public class TravelTests : MapTest
{
    [Fact]
    public void A_tap_walks_along_the_link_and_the_map_remembers_the_place()
    {
        Assert.Equal([Village, Shore, Colosseum], Points);
        Assert.Equal(2, Player.All<TrackLine>().Count);
        AwaitHeroOn(Shore);
        Player.Press(Point(Village));
        Player.WaitFor(() => Map.m_WalkAniState == MapScreen.WalkAniState.Walking);
        // The shadow appears at full strength with the walk, fades on the way and is switched off
        // on arrival.
        var shadow = Map.MapHeroAni.Shadow!;
        Assert.Equal((true, 1), (shadow.Object.Active, shadow.Color.A));
        Player.WaitFor(() => shadow.Color.A < 1);
        AwaitHeroOn(Village);
        Assert.False(shadow.Object.Active);
        Assert.Equal("Lanternfall", Player.Read<MapWnd>("PlaceName"));
        // Entering the hub builds the map anew, so the hero can stand on Village only if the place
        // was saved.
        EnterHub();
        AwaitHeroOn(Village);
    }

    [Fact]
    public void A_long_way_is_a_teleport_and_arriving_tells_the_story()
    {
        Reach(flag: 201, lastWon: 100203, eventFlag: 1);
        Assert.Equal("Tidebreak Reef", Player.Read<TopStatusBar>("FocusNextStageAreaName"));
        Player.Press<TopStatusBar>("FocusNextStageAreaBtn");
        // Checked right after the press, without a wait: Shore to Reef is far enough for a
        // teleport to be chosen at once.
        Assert.Equal(MapScreen.WalkAniState.Teleport, Map.m_WalkAniState);
        Assert.Contains("reef is singing", Player.ReadMessage());
        AwaitHeroOn(Reef);
        Player.WaitFor(() => Character.MainTalkFlag == 202);
        Player.Pass(1);
        // The teleport must leave the hero fully visible, even though a story is told on his
        // arrival.
        Assert.Equal(1, Map.MapHeroAni.CanvasGroup.Alpha);
    }

    [Fact]
    public void A_talk_on_arrival_gives_the_map_back()
    {
        Reach(flag: 103, lastWon: 100104);
        Player.Press(Point(Wood));
        Player.WaitFor(() => Character.MainTalkFlag == 104);
        Player.Await<DialogWnd>();
        Player.AwaitGone<DialogWnd>();
        // Map, window and main screen become ready at different times, so all are awaited
        // together. The pattern also copes with a main screen that is null for the moment.
        Player.WaitFor(() => MainScreen.Instance is { MapWnd: { Lock: false, IsInitFinish: true, MapScreen.IsInitFinish: true } });
        Player.Press(Point(Wood));
        Assert.Equal([NameOf(100105)], ListedStages());
    }

    [Fact]
    public void A_tap_during_a_walk_turns_back_or_ends_it()
    {
        Reach(flag: 104, lastWon: 100104, standingOn: Wood);
        var (wood, shore) = (Map.FindPoint(Wood)!, Map.FindPoint(Shore)!);
        Player.Press(Point(Shore));
        Player.Pass(0.3f);
        Player.PressInVain(Point(Wood));
        // After a tap on the place he came from, StandingPoint is that place at once, though he
        // still has to walk back.
        Assert.Equal(wood, Map.StandingPoint);
        AwaitHeroOn(Wood);

        Player.Press(Point(Shore));
        Player.Pass(0.4f);
        Player.PressInVain(Point(Shore));
        // A second tap on the target ends the walk on the spot: the hero is at Shore without
        // further waiting, the place is remembered and the stages are listed.
        Assert.Equal(shore.Object.LocalPosition, Map.MapHeroAni.Object.LocalPosition);
        Assert.Equal((MapScreen.WalkAniState.Stay, Shore), (Map.m_WalkAniState, Get<PlayerSetting>().CommonSetting!.StayStageAreaId));
        Assert.Contains(NameOf(300201), ListedStages());
    }

    [Fact]
    public void A_won_stage_that_was_never_reported_still_opens_the_next_area()
    {
        Reach(flag: 102, lastWon: 100104);
        // The flag at 102 lags behind the stages won, up to 100104. The map catches up by itself:
        // the flag becomes 103 and Wood is the one new area.
        Player.WaitFor(() => Map.NextRemainsPoint is { m_ID: Wood, IsNewest: true });
        Assert.Equal(103u, Character.MainTalkFlag);
        Assert.Single(Map.stageAreas, point => point.IsNewest);
    }

    [Fact]
    public void An_event_lies_half_way_and_is_the_goal_while_the_area_behind_it_is_closed()
    {
        Reach(flag: 201, lastWon: 100203, standingOn: Mine);
        Assert.Null(Map.FindPoint(Reef));
        var goal = Map.NextRemainsPoint!;
        Assert.Equal(MapPoint.PointType.EventPoint, goal.m_Type);
        Assert.True(Vector3.Distance(new Vector3(1.3f, -0.275f, 0), goal.Object.LocalPosition) < 0.001f);
        // A track names both ends and the points between. The last id, 1, is the event's own and
        // not an area's; searched from the event, the track leads back through Mine.
        Assert.Equal([Wood, Mine, 1], Map.FindTrack(Map.FindPoint(Wood)!, goal).Select(point => point.m_ID));
        Assert.Equal([Mine, Wood, Shore], Map.FindTrack(goal, Map.FindPoint(Shore)!).Select(point => point.m_ID));
    }

    [Fact]
    public void A_drag_moves_the_view_up_to_the_borders_and_is_no_tap()
    {
        var start = Map.WorldMapAxisPosition.X;
        Player.Drag(Point(Shore), new Vector2(-120, 0), seconds: 2);
        Player.Pass(0.5f);
        // The distance is given as a range, not as an exact figure. Dragging left moves the view
        // to the right, hence the positive difference.
        Assert.InRange(Map.WorldMapAxisPosition.X - start, 0.25f, 0.8f);
        Assert.False(Wnd.IsStagePageShow);
        for (var i = 0; i < 6; i++)
            Player.Drag(Spot.At(150, 100), new Vector2(-500, -300));
        Player.Pass(0.5f);
        // Six long drags go well past the edge, so both axes must equal their borders exactly. X
        // and Y are read from different objects.
        Assert.Equal((MapScreen.RightBorder, MapScreen.UpBorder), (Map.WorldMapAxisPosition.X, Map.BuoyY.Position.Y));
        Player.Press<TopStatusBar>("FocusNextStageAreaBtn");
        // From the far corner the button still finds the way to the hero's area and opens its
        // list.
        Assert.Equal([NameOf(100101)], ListedStages());
    }

    [Fact]
    public void A_pinch_keeps_the_view_until_the_last_finger_is_lifted()
    {
        Touches.IsMultiTouch = true;
        InputFeed.PutFinger(1, Vector2.Zero);
        InputFeed.PutFinger(2, new Vector2(100, 0));
        InputFeed.MoveFinger(2, new Vector2(300, 0));
        Loop.Step();
        InputFeed.LiftFinger(2);
        // Finger 1 is still down after the pinch, so a drag must not move the view until it is
        // lifted too.
        Assert.False(DragMovesTheView());
        Assert.Equal([70f, 70, 70], Map.Object.GetAllBelow<Camera>().Select(camera => camera.FieldOfView));
        InputFeed.LiftFinger(1);
        Assert.True(DragMovesTheView());

        // The drag is really carried out: if it works, the view has moved when this returns.
        static bool DragMovesTheView()
        {
            var start = Map.WorldMapAxisPosition;
            Player.Drag(Spot.At(150, 100), new Vector2(-200, 0));
            return Map.WorldMapAxisPosition != start;
        }
    }

    [Fact]
    public void The_hero_is_there_again_after_another_page_even_if_he_was_walking()
    {
        Player.Press(Point(Village));
        Player.Press<TopStatusBar>("ToLeftPageBtn");
        Player.Await<RoomWnd>();
        Player.Pass(2);
        Player.Press<TopStatusBar>("ToLeftPageBtn");
        // The page is changed in mid-walk, which could leave the hero hidden, half faded or the
        // map locked, so each of these is awaited before his place is checked.
        Player.WaitFor(() => !Map.m_MapLock && Map.MapHeroAni.Object.IsActiveInScene && Map.MapHeroAni.CanvasGroup.Alpha == 1);
        AwaitHeroOn(Village);
        Player.Press(Point(Shore));
        AwaitHeroOn(Shore);
    }

    [Fact]
    public void An_idle_map_makes_no_garbage()
    {
        Player.Pass(3);
        var least = long.MaxValue;
        // The clock of the status bar and the line to the server have something to do now and then.
        for (var round = 0; round < 10; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Loop.Step();
            // The least of ten steps counts, so one step without allocation is enough: garbage
            // made in each step is caught, occasional garbage is not. The counter covers this
            // thread only.
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        Assert.Equal(0, least);
    }
}
