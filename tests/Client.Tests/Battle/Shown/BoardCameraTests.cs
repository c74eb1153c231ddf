/*
 * Checks the camera over the board: turning, dragging, focusing, zooming and what stays in sight
 * during a fight. The tests drive BattleBase directly or feed the mouse through InputFeed, then
 * measure where cells and units land on the screen. Camera moves take several frames, so a test
 * steps on, or runs the animation to its end with the sample's Run, before it measures. Cells and
 * units exist from the start or after Deploy, as the test needs.
 */
using System.Numerics;
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.BattleGameCore;
using Vyr.Engine;
using Vyr.Tools.Preview;

namespace Client.Tests.Battle.Shown;

public sealed class BoardCameraTests : StageTest
{
    private readonly SampleBattle _sample;

    public BoardCameraTests() => _sample = new SampleBattle(100101);

    private BattleBase Battle => _sample.Battle;

    private int CellsInView => Battle.AllCells.Count(cell => cell.IsInView(cell.Object.Position));

    /// <summary>
    /// Each sign stands for one side, in the order 0, 90, 180, 270, and x locks it. From 0, a turn
    /// to the right past 90 and 180 ends at 270, and one to the left past 270 ends at 180. With all
    /// others locked the view comes back to 0, but a tool turns to 90 regardless.
    /// </summary>
    [Theory]
    [InlineData("-xx-", false, false, CameraRote._270)]
    [InlineData("---x", true, false, CameraRote._180)]
    [InlineData("-xxx", true, false, CameraRote._0)]
    [InlineData("-xxx", false, true, CameraRote._90)]
    public void A_turn_passes_locked_sides_and_all_that_is_flat_follows(string locks, bool isLeft, bool isTool, CameraRote expected)
    {
        // Added before Deploy, so that the board also has an object to check, found below at the
        // end of AllBattleObjs.
        _sample.Events.Add(SampleBattle.ObjectAt(101, 3, 3));
        _sample.Deploy();
        Battle.SetBattleInfo(new BattleInfo { LockRotes = [.. locks.Select(side => side == 'x')] });
        var chosen = Battle.GetBattleCell(2, 2)!;
        chosen.ShowFocusCell(true);

        Battle.CamereRotation(isLeft, isTool);
        Step(15);

        Assert.Equal(expected, Battle.m_CameraRotationType);
        Assert.True(chosen.IsFocusedWhite);
        var camera = Battle.m_BCamera.Object;
        Assert.All(
            Battle.AllUnitList.Select(unit => unit.Object).Append(Battle.AllBattleObjs[^1].Object),
            flat => Assert.InRange(Vector3.Dot(flat.Right, camera.Right), 0.999f, 1.001f));
        // Tall things are gone from the near edges of the board, and stand at the far ones.
        var middle = new Vector3(1 - Battle.MapSize.x, 0, 1 - Battle.MapSize.y);
        var shown = Battle.m_SetObjAlphaList.Where(fringe => fringe.Object.Active).ToList();
        // Without this, the check below would pass on an empty list.
        Assert.NotEmpty(shown);
        // A positive product means the edge faces away from the camera, so it's a far one. A piece
        // within the board would give 0 and fail.
        Assert.All(shown, fringe => Assert.True(Vector3.Dot(OutwardsOf(fringe.Get<MeshView>()!.Mesh!.Corners[0].Place - middle), camera.Forward) > 0.1f));
    }

    [Fact]
    public void The_chosen_cell_keeps_its_marker_through_two_quick_turns()
    {
        var chosen = Battle.GetBattleCell(2, 2)!;
        chosen.ShowFocusCell(true);
        Battle.CamereRotation(false);
        // Five frames are too few for the first turn to end, so the second one begins in the
        // middle of it.
        Step(5);
        Battle.CamereRotation(false);
        Step(15);
        Assert.True(chosen.IsFocusedWhite);
    }

    [Fact]
    public void Dragging_never_loses_the_board_and_a_focus_always_finds_it()
    {
        _sample.Run(Battle.CameraToFocusCellAni(new GridPos(5, 4)));
        var place = Battle.GetBattleCell(5, 4)!.Object.Position;
        var before = Battle.m_BCamera.ToScreen(place);
        Battle.MoveWorldCamera(new Vector2(1, -2));
        Step(15);
        // The picture moves against the camera. A screen 720 high at size 4 shows 8 units, 90
        // pixels each, so (1, -2) becomes (-90, 180).
        Assert.Equal(new Vector2(-90, 180), Vector2.Round((Battle.m_BCamera.ToScreen(place) - before).AsVector2()));

        // This asks for 720 units in all, far beyond the board, so the limit has to hold the
        // camera back. The frames after it let the view settle.
        for (var frame = 0; frame < 120; frame++, Step())
            Battle.MoveWorldCamera(new Vector2(6, 0));
        Step(30);
        Assert.True(CellsInView > 6 && !Battle.bLocking);

        // CameraMovingAni isn't held to the board, which makes it the way to lose sight of all
        // cells before the focus has to find them.
        _sample.Run(Battle.CameraMovingAni(Battle.m_BCameraObj, new Vector3(200, 0, 0)));
        Assert.Equal(0, CellsInView);
        var ends = 0;
        _sample.Run(Battle.CameraToFocusCellAni(new GridPos(1, 1), 1, () => ends++));
        // The extra frames would reveal a second call of the callback.
        Step(15);
        Assert.Equal((1, 1f, 1f), (ends, Battle.m_BCamera.Size, Battle.m_BInfoCamera!.Size));
        Assert.True(Battle.AllCells[0].IsInView(Vector3.Zero));
    }

    /// <summary>
    /// DistinctBy keeps one stage for each map, so stage 800101 is appended by itself in case
    /// another stage with its map came first.
    /// </summary>
    [Fact]
    public void Who_places_a_party_sees_its_cells_and_its_enemies_on_every_map()
    {
        // The last has a cell to guard.
        foreach (var stage in Battle.m_Settings.Stages.DistinctBy(stage => stage.BattleInfo).Append(Battle.m_Settings.Stages.Find(800101)!).ToList())
        {
            var battle = new SampleBattle(stage.Id).Deploy().Battle;
            battle.CameraToBothSides();
            Step(15);
            Assert.All(battle.m_PlayerCells.Concat(battle.m_EnemyBirthCells).Concat(battle.AllCells.Where(cell => cell.IsEnemyEventPos)), cell => Assert.True(battle.IsInTheOpen([cell]), $"{stage.Id}: {cell.m_Pos}"));
        }
    }

    [Fact]
    public void A_turn_opens_on_who_is_nearest_to_the_fight_and_shows_it()
    {
        _sample.Deploy();
        // The last hero is taken, so that an answer which merely picks the first in the list would
        // fail.
        var (hero, enemy) = (Battle.AllPlayerUnitList[^1], Battle.GetEnemyBattleUnitList[0]);
        hero.SetPos(enemy.m_Pos.x - 3, enemy.m_Pos.y, false);
        Assert.Equal(hero, Battle.GetForemostUnit(BattleType.Normal, BattleBase.TurnType.PLAYER));

        Battle.CameraToFight(hero, Battle.DefaultOrthographicSize);
        Step(20);
        // Clear of the bars at the top and of the panels at the bottom.
        Assert.All([hero, enemy], unit => Assert.InRange(Battle.m_BCamera.ToViewport(Battle.GetBattleCell(unit.m_Pos)!.Object.Position).Y, 0.25f, 0.75f));

        // A blow needs no other view: whom it hits is in the picture.
        var view = Battle.m_BCameraObj.Position;
        Battle.SkillTimeLinePlay(Battle.SkillUseCtrl(hero, Battle.GetBattleCell(enemy.m_Pos)!, hero.m_BHero!.GetSkill(BSKType.AtkSkill), null)!, 5);
        Step(20);
        Assert.Equal(view, Battle.m_BCameraObj.Position);

        // Whom the player has left with a rest of points isn't offered before the others.
        hero.SetRAP(2);
        Assert.NotEqual(hero, Battle.GetForemostUnit(BattleType.Normal, BattleBase.TurnType.PLAYER));
    }

    [Fact]
    public void The_longest_shots_show_whom_they_hit()
    {
        var hero = _sample.Deploy().Battle.AllPlayerUnitList[0];
        hero.SetPos(4, 7, false);
        var aim = Battle.GetBattleCell(9, 7)!;
        _sample.Run(Battle.CameraTowards(hero, aim, Battle.DefaultOrthographicSize));
        Assert.InRange(Battle.m_BCamera.ToViewport(aim.Object.Position).Y, 0.2f, 0.8f);
    }

    /// <summary>
    /// One notch is one unit of size. From 4, four notches in would reach 0 but stop at 0.5, and
    /// twenty out would reach 24 but stop at 10. While a unit moves, the wheel does nothing.
    /// </summary>
    [Theory]
    [InlineData(BattleBase.CtrlState.None, 4, 0.5f)]
    [InlineData(BattleBase.CtrlState.ViewSkill, -20, 10)]
    [InlineData(BattleBase.CtrlState.Moving, 1, 4)]
    [InlineData(BattleBase.CtrlState.MovingCheck, 1, 4)]
    public void The_wheel_zooms_within_limits_also_beside_the_board(BattleBase.CtrlState state, float notches, float size)
    {
        Battle.SetCtrlState(BattleBase.CtrlState.ViewMove);
        Battle.SetCtrlState(state);
        InputFeed.MoveTo(new Vector2(500, -300));
        InputFeed.Scroll(notches);
        Step();
        Assert.Equal((size, size), (Battle.m_BCamera.Size, Battle.m_BInfoCamera!.Size));
    }

    [Fact]
    public void The_wheel_begins_at_the_players_own_size_while_a_blow_keeps_the_view_near()
    {
        Battle.SetCtrlState(BattleBase.CtrlState.ViewMove);
        InputFeed.MoveTo(new Vector2(500, -300));
        var size = Battle.m_OldCameraSize;
        foreach (var state in new[] { BattleBase.CtrlState.Skilling, BattleBase.CtrlState.SkillTimeLineEnd, BattleBase.CtrlState.FloorObjTriggering, BattleBase.CtrlState.None })
        {
            Battle.SetCtrlState(state);
            // Between two deeds of the computer, nobody else commands.
            Battle.m_IsAutoMode = state == BattleBase.CtrlState.None;
            // The near view of a blow must not become the base of the wheel: from 2, one notch
            // would give 3. The size goes on from the player's own instead, so 4 would become 5,
            // 6, 7 and 8 over the four states.
            Battle.SetCameraSize(2);
            InputFeed.Scroll(-1);
            Step();
            Assert.Equal(++size, Battle.m_BCamera.Size);
        }
    }

    [Fact]
    public void Who_stands_behind_a_hill_shows_its_bars_above_those_on_the_hill()
    {
        _sample.Deploy();
        var (front, behind) = (Battle.AllPlayerUnitList[0], Battle.GetEnemyBattleUnitList[0]);
        // Searches all pairs for a higher and a lower cell less than 60 pixels apart on the
        // screen, where bars would get in each other's way. First throws if the map has no such
        // pair.
        var (hill, ground) = (from high in Battle.AllCells
                              from low in Battle.AllCells
                              where Battle.HeightOf(high.m_Pos) > Battle.HeightOf(low.m_Pos) && Vector2.Distance(Seen(high.Object), Seen(low.Object)) < 60
                              select (high, low)).First();
        front.CloseTwPMove(hill.Object.LocalPosition + BattleUnit.UnitOffset);
        behind.CloseTwPMove(ground.Object.LocalPosition + BattleUnit.UnitOffset);
        front.RestMark!.Active = true;
        Step(15);
        // Both are screen positions, so the gap is in pixels and holds for this camera size.
        Assert.InRange(Seen(behind.m_InfoObj!).Y - Seen(front.m_InfoObj!).Y, 53, 56);

        Vector2 Seen(SceneObject thing) => Battle.m_BCamera.ToScreen(thing.Position).AsVector2();
    }

    /// <summary>
    /// The width shown at 16:9 is kept: 4 × (16 / 9) / (4 / 3) = 5.3333. A window wider than that
    /// stays at 4 and shows more at the sides.
    /// </summary>
    [Fact]
    public void A_narrow_window_shows_as_much_across()
    {
        Screen.Resize(960, 720);
        Assert.All([Battle.DefaultOrthographicSize, Battle.m_OldCameraSize, Battle.m_BCamera.Size], size => Assert.Equal(5.3333f, size, 0.001f));
        Screen.Resize(1680, 720);
        Assert.Equal(4, Battle.m_BCamera.Size, 0.001f);
    }

    [Fact]
    public void Without_a_scene_camera_the_board_belongs_to_a_tool()
    {
        Assert.False(Battle.m_bEditor);
        // The new name hides the camera from a search for it by name, so the board opened next has
        // to bring its own.
        Battle.m_BCameraObj.Name = "sceneCamera";
        var tool = Layouts.Open<BattleBase>(BattleBase.TemplatePath);
        Assert.True(tool.m_bEditor && tool.m_BCamera.IsRunning && tool.m_BCamera != Battle.m_BCamera);
    }

    /// <summary>
    /// Gives the direction in which a point lies beyond the board, or zero on an axis where it
    /// doesn't. Cells are 2 units apart, so half a board is as many units as it has cells: with 10,
    /// the centres run from 0 to -18, the middle is -9 and the edge lies 10 from it.
    /// </summary>
    private Vector3 OutwardsOf(Vector3 fromMiddle) => new(
        Math.Abs(fromMiddle.X) > Battle.MapSize.x ? Math.Sign(fromMiddle.X) : 0, 0, Math.Abs(fromMiddle.Z) > Battle.MapSize.y ? Math.Sign(fromMiddle.Z) : 0);
}
