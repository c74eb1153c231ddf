/*
 * Tests the board of BoardScene in two ways: by pointer input, whose effects are read from its
 * event list, and by the pixels of a drawn picture. Points come from the scene's own camera, so
 * the tests hold no screen places of their own. Input is fed between steps, because the engine
 * handles it when a step runs.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests.Drawing;

public sealed class BoardTests : EngineTest
{
    [Fact]
    public void Cells_of_a_tilted_board_report_taps_drags_and_long_presses()
    {
        var board = new BoardScene();
        Step();

        Tap(board.PointOf(0, 0));
        Tap(board.PointOf(11, 3));
        InputFeed.MoveTo(board.PointOf(5, 6));
        InputFeed.Press();
        // 31 frames of 1/30 second are a little over one second of holding. The release that
        // follows gives no tap.
        Step(31);
        InputFeed.MoveTo(board.PointOf(5, 6) + new Vector2(60, 0));
        Step();
        InputFeed.Release();
        Step();
        // A hand that slips a little within the cell still taps it.
        InputFeed.MoveTo(board.PointOf(5, 6));
        InputFeed.Press();
        Step();
        InputFeed.MoveTo(board.PointOf(5, 6) + new Vector2(12, 0));
        // Move and release fall into one step, and the drag is still reported before the tap.
        InputFeed.Release();
        Step();

        Assert.Equal(["tap 0,0", "tap 11,3", "long press 5,6", "drag 5,6 60", "drag 5,6 12", "tap 5,6"], board.Events);
    }

    [Fact]
    public void Figures_cover_the_board_and_those_behind_them_and_bars_cover_all()
    {
        using var screen = new OffScreen(1280, 720);
        var board = new BoardScene();
        var plain = new Sprite("Plain", Picture.White, new Rect(0, 0, 1, 1)) { Size = new Vector2(180, 260) };
        var (red, blue) = (new Color(1, 0, 0), new Color(0, 0, 1));
        var figure = board.AddFigure(5, 5, plain, "Near");
        figure.Color = red;
        board.AddFigure(6, 6, plain, "Far").Color = blue;
        Step();

        var picture = screen.Draw();
        var near = board.PointOf(5, 5);
        Assert.Equal(red, DrawingTests.At(picture, near.X, near.Y + 20));
        Assert.Equal(blue, DrawingTests.At(picture, near.X, near.Y + 125));
        // The near figure's bar, which reaches up to the far figure, lies before it.
        var bar = board.Camera.ToScreen(figure.Object.Find("Bar")!.Position);
        Assert.Equal(Color.Parse("#6FD04A"), DrawingTests.At(picture, bar.X + 10, bar.Y));
    }

    private static void Tap(Vector2 point)
    {
        InputFeed.MoveTo(point);
        InputFeed.Press();
        Step();
        InputFeed.Release();
        Step();
    }
}
