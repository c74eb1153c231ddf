/*
 * Checks that the camera circles its target in quarter turns and that its field of view obeys the
 * gestures within a limit. Input is fed as fingers and scrolling, and frames are stepped so that
 * it takes effect.
 */
using System.Numerics;
using Engine.Tests;
using Vyr.Engine;
using Vyr.Runtime;

namespace Client.Tests.Runtime;

public sealed class TouchCameraTests : EngineTest
{
    [Fact]
    public void It_goes_round_its_target_and_zooms_within_its_limits()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        var touch = new SceneObject("Touch").Add<TouchCamera>();
        touch.FocusTo = new SceneObject("Target") { Position = Vector3.One };
        Step(5);
        // The target is at (1, 1, 1), so the offset is (40, 24, 0). A click to the right turns it
        // to (0, 24, -40), and one to the left turns it back.
        Assert.Equal(new Vector3(41, 25, 1), camera.Object.Position);
        touch.ClickRight();
        Assert.Equal(new Vector3(1, 25, -39), camera.Object.Position);
        touch.ClickLeft();
        Assert.Equal(new Vector3(30, 270, 0), camera.Object.WorldAngles);

        Pinch(100, 150);
        InputFeed.Scroll(5);
        Step(3);
        Assert.Equal(52, camera.FieldOfView);
        touch.UpdateZoom(5);
        Assert.Equal(30, camera.FieldOfView);

        // Without multi-touch the opposite pinch must leave the field of view alone.
        Touches.IsMultiTouch = false;
        Pinch(150, 100);
        Assert.Equal(30, camera.FieldOfView);
    }

    private static void Pinch(float from, float to)
    {
        InputFeed.PutFinger(7, Vector2.Zero);
        InputFeed.PutFinger(9, new Vector2(from, 0));
        // The first distance must be seen in a frame of its own, or there is nothing to compare
        // the movement with.
        Step();
        InputFeed.MoveFinger(9, new Vector2((from + to) / 2, 0));
        InputFeed.MoveFinger(9, new Vector2(to, 0));
        Step(3);
        InputFeed.LiftFinger(7);
        InputFeed.LiftFinger(9);
    }
}
