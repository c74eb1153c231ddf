/*
 * Checks single cells of the board: how they lie on the land, which marks they show, and how they
 * answer clicks, holds and drags. Shown reads the visible pictures of a cell as text, and Click
 * brings a cell into view and presses it for a number of frames. The stage has hidden water cells,
 * which behave differently while a unit is above them. Tests that change the map must rebuild the
 * board before they look at its cells.
 */
using System.Numerics;
using Assets.Modules.Battle;
using BattleSpace;
using Engine.Tests;
using Vyr.Engine;
using Vyr.Tools.Preview;
using static BattleSpace.BattleBase;

namespace Client.Tests.Battle.Shown;

public sealed class BoardCellTests : StageTest
{
    // A land with cliffs and water.
    private readonly SampleBattle _sample;

    public BoardCellTests() => _sample = new SampleBattle(100202);

    private BattleBase Battle => _sample.Battle;

    /// <summary>
    /// Searched anew at each use, so a test that changes the cell and looks at it again should keep
    /// it in a variable.
    /// </summary>
    private BattleCell Open => Battle.AllCells.First(cell => !cell.IsHide && !cell.IsLock);

    /// <summary>
    /// Angles are in degrees from 0 to 360, so 335 is a tilt of -25 and 340 one of -20.
    /// </summary>
    [Theory]
    [InlineData(0, 14, 0)]
    [InlineData(335, 0, 0)]
    [InlineData(12, 340, 30)]
    public void The_land_slopes_with_a_tilted_cell_and_its_arrow_stays_upright(float x, float y, float z)
    {
        Battle.m_BattleMap.GetBattlePoint(4, 4)!.m_PointRV3 = new Vector3(x, y, z);
        _sample.Run(Battle.RebuildWorld(editor: false));
        var ground = Battle.Object.Scene.FindRoot(LoadVyrBattle.MapName)!.GetBelow<Vyr.Battle.Ground.BattleGround>()!;
        ground.Grow(Battle.m_BattleMap);

        var (cell, land) = (Battle.GetBattleCell(4, 4)!.Object, ground.Object.Find("land")!.Get<MeshView>()!.Mesh!);
        // Two points off the centre are tested, since the centre alone wouldn't show a wrong
        // slope. The ray starts 1 above the mark, so the rest of its length is the gap: the cell
        // lies 0.02 to 0.08 over the land, neither buried nor floating.
        foreach (var mark in (Vector3[])[cell.Position + cell.Right * 0.7f, cell.Position - cell.Up * 0.7f])
            Assert.InRange(land.Meet(mark + Vector3.UnitY, -Vector3.UnitY)!.Value - 1, 0.02f, 0.08f);

        Battle.GetBattleCell(4, 4)!.ShowFocusCell(true);
        var above = cell.Find("FocusWArrow")!.Position - cell.Position;
        Assert.Equal(1, Vector3.Normalize(above).Y, 0.001f);
    }

    [Fact]
    public void Marks_stack_in_their_order_until_no_layer_is_left()
    {
        var cell = Open;
        // GridPos.None is no cell of the board and must be passed over. The types are set from top
        // to bottom, so the order shown comes from the marks and not from the calls.
        foreach (var type in (SetCellType[])[SetCellType.Danger, SetCellType.Cure, SetCellType.Atk, SetCellType.SkillFar, SetCellType.SkillNear, SetCellType.MoveFar])
            Battle.SetCellsStatus([cell.m_Pos, GridPos.None], type, true);
        Assert.Equal("SquareBlue2 SquareYellow SquareRed SquareGreen SquareDanger02", Shown(cell));

        // Five pictures are the most that is shown. The two new ones go in at the bottom and push
        // SquareGreen and SquareDanger02 out.
        cell.IsEnemyEdit = cell.IsPlayerEdit = cell.IsPlayerEventPos = true;
        Assert.Equal("SquareBlue SquarePlus SquareBlue2 SquareYellow SquareRed", Shown(cell));

        cell.ShowMoveRailFinal();
        cell.ShowFocusCell(true, bIsW: false);
        // The first reset takes the ranges and the path but keeps the edit marks and the focus;
        // with both arguments true, SquarePlus alone is left.
        Battle.ResetCellsStatus(false, false);
        Assert.Equal("SquareBlue SquarePlus FocusRed", Shown(cell));
        Battle.ResetCellsStatus(true, true);
        Assert.Equal("SquarePlus", Shown(cell));
    }

    [Fact]
    public void A_corner_of_the_path_joins_the_cell_before_with_the_cell_after()
    {
        var cell = Open;
        // Keeps the pairs in which one step is sideways and the other isn't, as straight ways and
        // reversals are no corners.
        foreach (var (from, to) in MoveDirects.All.SelectMany(from => MoveDirects.All.Select(to => (from, to))).Where(turn => (turn.from.ToStep().x == 0) != (turn.to.ToStep().x == 0)))
        {
            cell.ShowMoveRailTurn(from, to);
            // The picture's ends lie below and to the right.
            var turned = cell.Object.Find("CellTail")!.LocalRotation;
            var ends = new[] { -Vector3.UnitY, Vector3.UnitX }.Select(end => Vector3.Round(Vector3.Transform(end, turned))).Select(end => new GridPos((int)end.X, (int)end.Y));
            // The cell before lies against the step that led here, hence the minus. A set is
            // compared because either end of the picture may point either way.
            Assert.Equal([default(GridPos) - from.ToStep(), to.ToStep()], ends.ToHashSet());
        }
    }

    [Fact]
    public void A_click_reaches_the_highest_cell_under_it_in_every_turn()
    {
        BattleCell? clicked = null;
        Battle.OnClickbattleCell += cell => clicked = cell;
        // Higher cells have a smaller local Z, so the minimum is the top.
        var top = Battle.AllCells.Min(cell => cell.Object.LocalPosition.Z);
        Battle.SetCameraZoom(20);
        for (var turn = 0; turn < 4; turn++)
        {
            foreach (var cell in Battle.AllCells.Where(cell => cell.Object.LocalPosition.Z == top))
            {
                Click(cell);
                Assert.Same(cell, clicked);
            }
            Battle.CamereRotation(bLeft: false);
            Step(15);
        }
    }

    [Fact]
    public void Water_shows_nothing_and_takes_no_click_but_a_slow_drag()
    {
        var water = Battle.AllCells.First(cell => cell.IsHide);
        water.IsMove = true;
        water.ShowFocusCell(true);
        water.ShowMoveRailFinal();
        Assert.Equal("", Shown(water));

        List<string> events = [];
        Battle.OnClickbattleCell += _ => events.Add("click");
        Battle.OnLongPressBattleCell += _ => events.Add("held");
        water.OnDragFloor += delta => events.Add($"drag {Math.Sign(delta.X)}");
        // Twenty frames without moving the pointer give no event, neither a click nor a drag.
        Click(water, frames: 20);
        InputFeed.Press();
        for (var i = 0; i < 16; i++)
        {
            Step();
            // Two pixels a frame make a slow drag. The delta is told against the pointer's way, so
            // moving right gives -1.
            InputFeed.MoveTo(Pointer.Position + new Vector2(2, 0));
        }
        Assert.Equal(["drag -1"], events.Distinct());
    }

    [Fact]
    public void Whoever_hovers_over_water_is_marked_and_can_be_clicked_there()
    {
        _sample.Deploy();
        var (bird, water) = (Battle.GetEnemyBattleUnitList[0], Battle.AllCells.First(cell => cell.IsHide));
        bird.SetPos(water.m_Pos.x, water.m_Pos.y, true);
        Battle.SetCellsStatus([water.m_Pos], SetCellType.Atk, true);
        BattleCell? clicked = null;
        Battle.OnClickbattleCell += cell => clicked = cell;
        Click(water);
        Assert.Equal(("SquareRed", water), (Shown(water), clicked));

        // Nothing stays behind when it flies on.
        water.ShowFocusCell(true);
        // The marker is switched off while the cell is bare water again, and must still be off
        // when the bird comes back.
        bird.SetPos(Open.m_Pos.x, Open.m_Pos.y, true);
        water.ShowFocusCell(false);
        bird.SetPos(water.m_Pos.x, water.m_Pos.y, true);
        Assert.False(water.IsFocusedWhite);
    }

    [Fact]
    public void Holding_a_cell_is_told_once()
    {
        var held = 0;
        Battle.OnLongPressBattleCell += _ => held++;
        // Twelve frames are still a click. Sixty are a hold, told once and not again in each
        // further frame.
        Click(Open, frames: 12);
        Assert.Equal(0, held);
        Click(Open, frames: 60);
        Assert.Equal(1, held);
    }

    [Fact]
    public void Tools_rebuild_the_board_and_read_its_ways_on_the_cells()
    {
        var old = Open;
        Battle.m_BattleMap.InitEmptyMap(new GridPos(2, 1));
        var (left, right) = (Battle.m_BattleMap.GetBattlePoint(1, 1)!, Battle.m_BattleMap.GetBattlePoint(2, 1)!);
        // The array is indexed by Point4Way. In the text of the cell, M is a move, a blue J a jump
        // and a red X a closed way.
        left.m_Point4WayType = [WayType.MOVE, WayType.MOVE, WayType.CANTMOVE, WayType.JUMP];
        Array.Fill(right.m_Point4WayType, WayType.CANTMOVE);
        _sample.Run(Battle.RebuildWorld(editor: true));
        Battle.SetCellsInfo(CellInfoType.FourWay);

        Assert.False(old.Alive());
        Assert.Equal(["Cell(1,1)", "Cell(2,1)"], Battle.m_Cells.Children.Select(cell => cell.Name));
        Assert.Equal("M <color=#000088>J</color>\n<color=#AA0000>X</color> M", Battle.GetBattleCell(1, 1)!.m_CellInfo.Content);
        // The right cell has no way out, yet the left one still leads into it. Once that way is
        // closed too, it counts as locked.
        Assert.False(Battle.GetBattleCell(2, 1)!.m_AllLock);
        left.m_Point4WayType[(int)Point4Way.Right] = WayType.CANTMOVE;
        Assert.True(Battle.CheckCellAllLockForAir(Battle.GetBattleCell(2, 1)!));
    }

    [Fact]
    public void A_board_that_waits_for_the_player_makes_no_garbage()
    {
        _sample.Deploy();
        Battle.SetCellsStatus(Battle.AllCells.Select(cell => cell.m_Pos), SetCellType.MoveNear, true);
        Open.ShowFocusCell(true);
        Open.ShowMoveRailFinal();
        // Lets whatever is set up in the first frames finish, so that the measured ones are those
        // of a board at rest.
        Step(300);
        Assert.Equal(0, Garbage.Of(() => Step(30)));
    }

    /// <summary>
    /// Names follow the order of the objects below the cell, and a picture with an alpha of 0
    /// counts as not shown.
    /// </summary>
    private static string Shown(BattleCell cell) => string.Join(' ', cell.Object.GetAllBelow<Image>().Where(image => image.Color.A > 0).Select(image => image.Sprite!.Name));

    private void Click(BattleCell cell, int frames = 1)
    {
        // The camera goes first, as the pointer is placed by where the cell appears on the screen.
        // The last step lets the board see the release.
        _sample.Run(Battle.CameraToFocusCellAni(cell.m_Pos));
        InputFeed.MoveTo(Battle.m_BCamera.ToScreen(cell.Object.Position).AsVector2());
        InputFeed.Press();
        Step(frames);
        InputFeed.Release();
        Step();
    }
}
