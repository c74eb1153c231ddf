/*
 * Each test sets up an off-screen target, a few objects and mostly a camera, steps the engine,
 * draws, and compares pixels through At. Figure, Show and Block build the sprites, images and
 * plain boxes that the tests share. Points count from the middle of the screen, with y upwards.
 * With the cameras used here one world unit is 72 pixels, so an object at y = 3 is looked for at
 * 216. The scene must be stepped after a change and before it is drawn.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests.Drawing;

/// <summary>Draws small scenes on the GPU and looks at single pixels.</summary>
public sealed class DrawingTests : EngineTest
{
    private static readonly Color Red = new(1, 0, 0);
    private static readonly Color Green = new(0, 1, 0);
    private static readonly Color Blue = new(0, 0, 1);

    [Theory]
    [InlineData(0, false, false)]
    [InlineData(1, false, true)]
    [InlineData(1, true, false)]
    public void Figures_shine_through_a_wall_only_for_a_camera_that_asks(float hiddenAlpha, bool hidesWholly, bool shines)
    {
        using var screen = new OffScreen(1280, 720);
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.HiddenAlpha = hiddenAlpha;
        camera.Object.Position = new Vector3(0, 0, -10);
        var wall = new SceneObject("Wall").Add<MeshView>();
        (wall.Mesh, wall.Color, wall.IsLit, wall.HidesWholly) = (Mesh.Square, Blue, false, hidesWholly);
        // Two units behind the wall as the camera sees it, so red at the middle can come only from
        // shining through.
        Figure(new Vector3(0, 0, 2), Red);
        Step();

        Assert.Equal(shines ? Red : Blue, At(screen.Draw(), 0, 0));
    }

    [Fact]
    public void A_grey_camera_takes_the_colour_from_sky_meshes_and_figures()
    {
        using var screen = new OffScreen(1280, 720);
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.Effect, camera.Object.Position) = (new GraphicEffect { Grey = 1 }, new Vector3(0, 0, -10));
        var wall = new SceneObject("Wall") { LocalPosition = new Vector3(0, 3, 0) }.Add<MeshView>();
        (wall.Mesh, wall.Color, wall.IsLit) = (Mesh.Square, Green, false);
        // The red comes from the picture and not from the tint, so the grey has to act on what was
        // read from the picture.
        Figure(Vector3.Zero, Color.White).Sprite = new Sprite("Red", new Picture(1, 1, [255, 0, 0, 255]), new Rect(0, 0, 1, 1)) { Size = new Vector2(100) };
        Step();

        var picture = screen.Draw();
        Color[] seen = [At(picture, 0, 0), At(picture, 0, 216), At(picture, 600, 0)];
        // Grey has equal red and blue. That says little for the wall, as pure green has both at 0
        // anyway, so its green is checked as well: 0.59 is the weight of green in the usual
        // brightness formula.
        Assert.All(seen, color => Assert.Equal(color.R, color.B, 0.01f));
        Assert.Equal(0.59f, seen[1].G, 0.01f);
    }

    [Fact]
    public void A_glowing_material_adds_its_light_on_figures_meshes_and_images()
    {
        using var screen = new OffScreen(1280, 720);
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.Background, camera.Horizon, camera.Object.Position) = (Blue, Blue, new Vector3(0, 0, -10));
        var light = new Material { Glows = true, Picture = new Picture(1, 1, [0, 255, 0, 255]) };
        var wall = new SceneObject("Wall") { LocalPosition = new Vector3(0, 3, 0) }.Add<MeshView>();
        (wall.Mesh, wall.IsLit, wall.Material) = (Mesh.Square, false, light);
        Figure(Vector3.Zero, Red).Material = light;
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        Block(canvas.Object, new Vector2(300, 0), new Vector2(50, 50), Red).Material = new Material { Glows = true, Effect = new GraphicEffect { Flash = Green } };
        Block(canvas.Object, new Vector2(400, 0), new Vector2(50, 50), Red);
        Step();

        var picture = screen.Draw();
        // Each glowing thing is added to blue. The figure gives its own red, not the green of the
        // material's picture: (1, 0, 1). The wall gives that green: (0, 1, 1). The first block is
        // flashed from red to green before it is added: (0, 1, 1) too. The last block has no
        // material and simply covers the blue.
        Assert.Equal([new Color(1, 0, 1), new Color(0, 1, 1), new Color(0, 1, 1), Red], [At(picture, 0, 0), At(picture, 0, 216), At(picture, 300, 0), At(picture, 400, 0)]);
    }

    [Fact]
    public void A_camera_with_depth_has_a_picture_of_the_distances()
    {
        using var screen = new OffScreen(1280, 720);
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.Far, camera.Object.Position) = (50, new Vector3(0, 0, -10));
        camera.Object.Add<EnableDepth>();
        var wall = new SceneObject("Wall") { LocalPosition = new Vector3(0, 2, 0) }.Add<MeshView>();
        (wall.Mesh, wall.Color) = (Mesh.Square, Blue);
        Step();
        // Draws the wall once before the depth picture is taken and shown on the monitor.
        screen.Draw();

        // Ten units high, the monitor fills the height of the view, so a height in the depth
        // picture is seen at the same height on the screen. Its width does not match the screen's,
        // which is why the test looks at x = 0.
        var monitor = new SceneObject("Monitor") { LocalPosition = new Vector3(0, 0, -5), LocalScale = new Vector3(10) }.Add<MeshView>();
        (monitor.Mesh, monitor.Texture, monitor.IsLit, monitor.IsSeeThrough) = (Mesh.Square, camera.DepthPicture, false, true);
        Step();

        var picture = screen.Draw();
        // The wall is 10 from the camera and Far is 50: 10 / 50 = 0.2, and 0.2 * 255 = 51, which
        // is 33 in hex. Had the monitor, 5 away, left its own depth, the value would be 0.1. Where
        // nothing stands the distance is the farthest, so white.
        Assert.Equal(Color.Parse("#333333"), At(picture, 0, 144));
        Assert.Equal(Color.White, At(picture, 0, -144));
    }

    [Fact]
    public void Things_are_drawn_in_order_and_cut_to_their_masks()
    {
        using var screen = new OffScreen(1280, 720);
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Clear = CameraClear.Color;
        camera.Background = Blue;
        camera.Object.Position = new Vector3(0, 0, -10);
        // Near figures cover far ones, whatever their place in the tree; a higher order covers both.
        Figure(new Vector3(-4, 0, 0), Green);
        Figure(new Vector3(-4, 0, 2), Red);
        Figure(new Vector3(4, 0, 0), Red);
        // Farther than the red one at the same place, but its order counts before the distance.
        Figure(new Vector3(4, 0, 2), Green).Order = 1;

        var canvas = new SceneObject("Canvas").Add<Canvas>();
        var mask = Block(canvas.Object, new Vector2(0, 200), new Vector2(100, 100), Green);
        mask.Object.Add<Mask>();
        // The mask spans x from -50 to 50 and this block from 0 to 100, so 0 to 50 is left of it.
        // The three looks at height 200 fall on the mask alone (-25), on the block within it (25)
        // and on the part cut away (75).
        Block(mask.Object, new Vector2(50, 0), new Vector2(100, 100), Red);
        var group = new SceneObject("Group", canvas.Object).Add<CanvasGroup>();
        group.Alpha = 0.5f;
        Block(group.Object, new Vector2(0, -200), new Vector2(100, 100), Red);
        Block(canvas.Object, new Vector2(300, 300), new Vector2(50, 50), Red).Effect = new GraphicEffect { Flash = Green };
        Step();

        var picture = screen.Draw();
        Assert.Equal(Green, At(picture, -288, 0));
        Assert.Equal(Green, At(picture, 288, 0));
        Assert.Equal(Blue, At(picture, 0, 0));
        Assert.Equal(Green, At(picture, -25, 200));
        Assert.Equal(Red, At(picture, 25, 200));
        Assert.Equal(Blue, At(picture, 75, 200));
        // Half red over the blue background leaves about half of each.
        Assert.Equal(0.5f, At(picture, 0, -200).R, 0.02f);
        Assert.Equal(0.5f, At(picture, 0, -200).B, 0.02f);
        Assert.Equal(Green, At(picture, 300, 300));
    }

    [Fact]
    public void Masks_keep_their_shape_when_a_large_picture_reaches_the_gpu()
    {
        using var screen = new OffScreen(1280, 720);
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        Block(canvas.Object, new Vector2(0, 300), new Vector2(50, 50), Red);
        var mask = Show(canvas.Object, Picture.White, new Vector2(400, 400));
        mask.Object.Add<Mask>().IsShaped = true;
        Block(mask.Object, new Vector2(100, 0), new Vector2(50, 50), Red);
        // Four bytes a pixel, so 25,600 bytes: all 255 is opaque white, all 0 is wholly clear.
        var (filled, clear) = (new byte[800 * 8 * 4], new byte[800 * 8 * 4]);
        Array.Fill(filled, byte.MaxValue);
        Show(mask.Object, new Picture(800, 8, filled), new Vector2(50, 50)).Color = Green;
        // Lies over the green image at the same place. Being clear, it must let the green show.
        Show(mask.Object, new Picture(800, 8, clear), new Vector2(50, 50));
        Step();

        Assert.Equal(Green, At(screen.Draw(), 0, 0));
    }

    [Fact]
    public void A_mask_that_grows_from_nothing_has_its_shape()
    {
        using var screen = new OffScreen(1280, 720);
        var mask = Show(new SceneObject("Canvas").Add<Canvas>().Object, Picture.White, new Vector2(400, 400)).Object;
        mask.Add<Mask>().IsShaped = true;
        Block(mask, new Vector2(100, 0), new Vector2(50, 50), Red);
        // Scale (0, 0, 1) leaves the mask neither width nor height. It is drawn once like that, so
        // a shape kept from this draw would hide the red block afterwards.
        mask.LocalScale = Vector3.UnitZ;
        Step();
        screen.Draw();
        mask.LocalScale = Vector3.One;
        Step();

        Assert.Equal(Red, At(screen.Draw(), 100, 0));
    }

    /// <summary>
    /// Reads one pixel as a colour and leaves its alpha out. The picture must be as large as the
    /// screen, because ToPixel works with the screen and the index with the picture's width.
    /// </summary>
    internal static Color At(Picture picture, float x, float y)
    {
        var pixel = Screen.ToPixel(new Vector2(x, y));
        // Rows lie one after another with four bytes a pixel: in a picture 1280 wide, pixel (640,
        // 360) begins at (360 * 1280 + 640) * 4 = 1,845,760.
        var at = ((int)pixel.Y * picture.Width + (int)pixel.X) * 4;
        return new Color(picture.Pixels[at] / 255f, picture.Pixels[at + 1] / 255f, picture.Pixels[at + 2] / 255f);
    }

    private static SpriteView Figure(Vector3 place, Color color)
    {
        var view = new SceneObject("Figure").Add<SpriteView>();
        view.Object.Position = place;
        view.Sprite = new Sprite("Block", Picture.White, new Rect(0, 0, 1, 1)) { Size = new Vector2(100) };
        view.Color = color;
        return view;
    }

    private static Image Show(SceneObject parent, Picture picture, Vector2 size)
    {
        var image = new SceneObject("Image", parent).Add<Image>();
        // The rectangle is in pixels of the picture and takes in the whole of it, whatever size it
        // is shown at.
        image.Sprite = new Sprite("Picture", picture, new Rect(0, 0, picture.Width, picture.Height));
        image.Box.Size = size;
        return image;
    }

    private static Block Block(SceneObject parent, Vector2 place, Vector2 size, Color color)
    {
        var block = new SceneObject("Block", parent).Add<Block>();
        block.Box.Size = size;
        block.Object.LocalPosition = new Vector3(place, 0);
        block.Color = color;
        return block;
    }
}
