/*
 * Checks which object the pointer hits when several lie under it. The constructor sets up a camera
 * that looks down on the origin at 45 degrees; HitAt turns a place in the world into a point on
 * the screen, moves the pointer there, runs a frame and returns the hit. The window from
 * ControlTest supplies the things on the screen, and the tests add flat things and colliders in
 * the world.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests.Controls;

public class PickingTests : ControlTest
{
    private readonly Camera _camera;

    public PickingTests()
    {
        _camera = new SceneObject("camera").Add<Camera>();
        _camera.Object.Position = new Vector3(0, 10, -10);
        _camera.Object.LocalAngles = new Vector3(45, 0, 0);
        _camera.Size = 4;
    }

    /// <summary>
    /// Something must lie at the place, since the result is used as if it were not null.
    /// </summary>
    private static SceneObject HitAt(Vector3 place, Camera camera)
    {
        var point = camera.ToScreen(place);
        InputFeed.MoveTo(new Vector2(point.X, point.Y));
        Step();
        return Pointer.Hit!;
    }

    [Fact]
    public void The_pointer_reaches_the_screen_then_flat_things_of_the_world_then_the_nearest_collider()
    {
        // A cell of one unit that lies on the ground, over a plate that takes what misses it.
        var board = new SceneObject("board");
        board.Add<Canvas>().Kind = CanvasKind.World;
        // The quarter turn lays the board on the ground, so its y runs along the z of the world.
        // The cell then covers x 1.5 to 2.5 and z -0.5 to 0.5: a z of 0.4 hits it, and 0.6 falls
        // through to the ground.
        board.LocalAngles = new Vector3(90, 0, 0);
        var cell = Add("cell", 2, 0, 1, 1, board);
        cell.Add<TouchArea>();
        var ground = new SceneObject("ground").Add<BoxCollider>();
        ground.Size = new Vector3(20, 0, 20);
        var rock = new SceneObject("rock").Add<BoxCollider>();
        rock.Object.Position = new Vector3(-2, 0.5f, 0);
        var tent = new SceneObject("tent").Add<MeshCollider>();
        tent.Mesh = Mesh.Faceted([new(-0.5f, 0, 0), new(0.5f, 0, 0), new(0, 1, 0)], []);

        Assert.Equal("cell", HitAt(new Vector3(2.4f, 0, 0.4f), _camera).Name);
        Assert.Equal("ground", HitAt(new Vector3(2.4f, 0, 0.6f), _camera).Name);
        Assert.Equal("rock", HitAt(new Vector3(-2, 0.9f, 0), _camera).Name);
        // At a height of 0.7 the triangle is 0.15 wide to either side, so x 0.1 hits it and 0.3
        // goes past it to the ground. The faces count, not the box around them.
        Assert.Equal("tent", HitAt(new Vector3(0.1f, 0.7f, 0), _camera).Name);
        Assert.Equal("ground", HitAt(new Vector3(0.3f, 0.7f, 0), _camera).Name);
        // A place turned into a screen point and back must come out the same; rounding to three
        // digits takes off the float error.
        var place = Pointer.PlaceOn(cell, Pointer.ToScreen(cell, new Vector2(0.3f, -0.2f)));
        Assert.Equal(new Vector2(0.3f, -0.2f), Vector2.Round(place * 1000) / 1000);

        // This lies on the screen canvas and fills it, so it wins over the cell that was hit at
        // the same point before.
        Add("window", 0, 0, 1280, 720).Add<TouchArea>();
        Assert.Equal("window", HitAt(new Vector3(2.4f, 0, 0.4f), _camera).Name);
    }

    [Fact]
    public void Of_things_in_the_world_the_pointer_hits_the_one_drawn_last()
    {
        var picture = new Sprite("figure", Picture.White, new Rect(0, 0, 1, 1)) { Size = new Vector2(100, 100) };
        // The camera looks along z from -10. "raised" is the farthest but has the higher order and
        // wins; once it is hidden, the two of equal order are decided by distance, and "near"
        // wins.
        foreach (var (name, z, order) in new[] { ("near", -1f, 0), ("far", 1f, 0), ("raised", 2f, 1) })
        {
            var figure = new SceneObject(name).Add<SpriteView>();
            figure.Object.Position = new Vector3(0, 0, z);
            (figure.Sprite, figure.IsPointerTarget) = (picture, true);
            if (order != 0)
                figure.Order = order;
        }

        _camera.Object.Position = new Vector3(0, 0, -10);
        _camera.Object.LocalAngles = Vector3.Zero;
        Assert.Equal("raised", HitAt(Vector3.Zero, _camera).Name);
        Pointer.Hit!.Active = false;
        Assert.Equal("near", HitAt(Vector3.Zero, _camera).Name);
    }

    [Fact]
    public void A_click_goes_to_what_is_hit_now_though_the_pointer_never_moved()
    {
        var behind = Add("behind", 0, 0, 100, 100);
        behind.Add<TouchArea>();
        var before = Add("before", 0, 0, 100, 100);
        before.Add<TouchArea>();
        var group = before.Add<CanvasGroup>();
        InputFeed.MoveTo(Vector2.Zero);
        Step();
        Assert.Equal("before", Pointer.Hit!.Name);

        // The pointer rests where it was, so the press has to look for its target anew instead of
        // using the hit of the last frame.
        group.BlocksPointer = false;
        InputFeed.Press();
        Step();

        Assert.Equal("behind", Pointer.Hit!.Name);
    }
}
