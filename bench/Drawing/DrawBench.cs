/*
 * Builds a fixed scene, notes its quads once through QuadList, and lets Duel time a full frame of
 * the scene against BareBatch replaying those quads. Both sides end with Finish, so each pays for
 * the GPU's work and not just for handing it over. The scene moves on with each call, while the
 * bare batch keeps drawing the places noted at the start.
 */
using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using Vyr.Engine;

namespace Bench.Drawing;

/// <summary>Frames of many moving figures and texts, drawn through scene objects and by a bare sprite batch.</summary>
internal static class DrawBench
{
    private const int Figures = 2000, Texts = 300;
    /// <summary>
    /// Shared by all calls, so that Finish adds no array of its own to the bytes counted for a
    /// frame.
    /// </summary>
    private static readonly Microsoft.Xna.Framework.Color[] Pixel = new Microsoft.Xna.Framework.Color[1];

    public static void Run()
    {
        VirtualDisplay.StartIfNeeded();
        using var host = new HostGame(1280, 720, null);
        host.RunOneFrame();
        Screen.Resize(1280, 720);
        var figures = Build();
        Loop.Step();

        var device = host.GraphicsDevice;
        var quads = new QuadList();
        // Canvas order is kept, because the bare batch draws its quads in just the order in which
        // they are noted.
        foreach (var item in CanvasOrder.Canvases.SelectMany(canvas => canvas.Items))
            quads.Add(item.Graphic);
        using var bare = new BareBatch(device, quads.Quads);

        var (ratio, ours, _) = Duel.Fight(
            () =>
            {
                // The list holds the texts too, so all 2300 objects move in each call.
                foreach (var figure in figures)
                    figure.LocalPosition += new Vector3(0.01f, 0, 0);
                Loop.Step();
                host.Drawing.Draw(null);
                Finish(device);
            },
            () =>
            {
                bare.Draw();
                Finish(device);
            });
        Console.WriteLine($"draw: {Figures} figures and {Texts} texts take {ratio:0.00} times a bare sprite batch (goal 1.5), {ours} bytes a frame");
        Loop.End();
    }

    private static List<SceneObject> Build()
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>().Object;
        var sprites = Enumerable.Range(0, 20).Select(MakeSprite).ToArray();
        // Fixed seeds here and in MakeSprite give the same scene in every run, which keeps results
        // comparable.
        var random = new Random(1);
        var made = new List<SceneObject>();
        for (var i = 0; i < Figures; i++)
        {
            var figure = new SceneObject("Figure", canvas);
            figure.Add<SpriteView>().Sprite = sprites[i % sprites.Length];
            made.Add(figure);
        }

        for (var i = 0; i < Texts; i++)
        {
            var text = new SceneObject("Text", canvas).Add<Text>();
            text.Content = $"Hero {i} Lv.{i % 60}";
            text.FontSize = 18;
            made.Add(text.Object);
        }

        foreach (var thing in made)
            thing.LocalPosition = new Vector3(random.Next(-600, 600), random.Next(-340, 340), 0);
        return made;
    }

    private static Sprite MakeSprite(int number)
    {
        var pixels = new byte[48 * 48 * 4];
        new Random(number).NextBytes(pixels);
        // Noise of 48 x 48 pixels at four bytes each, given a size of 32, so the picture is scaled
        // when drawn.
        return new Sprite($"Figure{number}", new Picture(48, 48, pixels), new Rect(0, 0, 48, 48)) { Size = new Vector2(32) };
    }

    /// <summary>Waits until the picture is drawn: the GPU works beside the program.</summary>
    public static void Finish(GraphicsDevice device) =>
        device.GetBackBufferData(new Microsoft.Xna.Framework.Rectangle(0, 0, 1, 1), Pixel, 0, 1);
}
