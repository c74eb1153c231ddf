/*
 * Steps the loop once by a sixtieth of a second and expects the camera to have moved from the
 * origin to 1 across and 2 up, with its own depth of -15 kept.
 */
using System.Numerics;
using Engine.Tests;
using Vyr.Engine;
using Vyr.Tools;

namespace Client.Tests.Tools;

public sealed class CameraControllerTests : EngineTest
{
    [Fact]
    public void It_finds_the_character_and_covers_a_tenth_of_the_way_in_a_frame()
    {
        _ = new SceneObject("Character", new SceneObject("World")) { Position = new Vector3(9, 20, 3) };
        var camera = new SceneObject("Camera") { Position = new Vector3(0, 0, -15) };
        camera.Add<CameraController>();

        Loop.Step(1f / 60);

        Assert.True(Vector3.Distance(new Vector3(1, 2, -15), camera.Position) < 0.001f, $"{camera.Position}");
    }
}
