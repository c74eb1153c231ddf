/*
 * Checks that Camera converts between world and screen in both directions and that a tilted board
 * appears as the game expects. Make builds the camera for both tests, with or without perspective.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests;

public class CameraTests : EngineTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Screen_and_world_lead_to_each_other(bool orthographic)
    {
        var camera = Make(orthographic);
        var place = new Vector3(1.5f, 0.25f, -0.75f);
        var point = camera.ToScreen(place);
        // The screen point keeps its depth in Z; without it ToWorld could not find the way back to
        // a single place.
        Assert.True(Vector3.Distance(place, camera.ToWorld(point)) < 0.001f);

        var ray = camera.RayThrough(new Vector2(point.X, point.Y));
        // Cuts the ray with the plane through the place that faces the camera. The ray must meet
        // that plane at the place itself.
        var distance = ray.DistanceTo(place, camera.Object.Forward)!.Value;
        Assert.True(Vector3.Distance(place, ray.At(distance)) < 0.001f);
    }

    [Fact]
    public void The_board_lies_flat_before_its_camera()
    {
        var camera = Make(orthographic: true);
        var board = new SceneObject("board") { LocalAngles = new Vector3(90, -90, 90) };
        Vector2 ScreenOf(float x, float y, float z)
        {
            var point = camera.ToScreen(Vector3.Transform(new Vector3(x, y, z), board.World));
            return new Vector2(point.X, point.Y);
        }

        var origin = ScreenOf(0, 0, 0);
        // Screen Y grows upwards. The board shows as a diamond: its X axis runs up to the right,
        // its Y axis up to the left, and negative Z points up.
        Assert.True(ScreenOf(1, 0, 0) is var right && right.X > origin.X && right.Y > origin.Y);
        Assert.True(ScreenOf(0, 1, 0) is var left && left.X < origin.X && left.Y > origin.Y);
        Assert.True(ScreenOf(0, 0, -1).Y > origin.Y);
    }

    private static Camera Make(bool orthographic)
    {
        var thing = new SceneObject("camera") { LocalAngles = new Vector3(30, -135, 0) };
        // Forward follows from the angles, so they must be set first. Moving back by 20 puts the
        // world's origin in the middle of the view.
        thing.LocalPosition = thing.Forward * -20;
        var camera = thing.Add<Camera>();
        camera.IsOrthographic = orthographic;
        return camera;
    }
}
