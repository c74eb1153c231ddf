using System.Reflection;
using Vyr.Engine;

namespace Vyr.Tools.Preview;

internal static class Shot
{
    public static void UseContent(string folder)
    {
        ComponentTypes.Register(Assembly.Load("Vyr"));
        Assets.AddSource(new ContentFolder(folder));
        Assets.LoadsAtOnce = true;
    }

    /// <summary>Opens a layout on an empty screen, lets it run, and draws it.</summary>
    public static Picture Take(OffScreen screen, string layout, Options options)
    {
        var template = Assets.Load<Template>(layout)
            ?? throw new InvalidOperationException($"There is no layout '{layout}'.");
        var data = options.Data ?? Path.GetFileNameWithoutExtension(layout);
        var sample = Samples.Find(data);
        if (sample == null && options.Data != null)
            throw new InvalidOperationException($"There is no sample class '{data}'.");

        sample?.Prepare();
        var camera = new SceneObject("Behind").Add<Camera>();
        camera.Clear = CameraClear.Color;
        camera.Background = Color.Parse("#5B6B77");
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        var window = template.Copy(canvas.Object);
        sample?.Fill(window);
        // The first frames start what was made and lay it out.
        for (var frame = 0; frame < 3 || Clock.Time < options.After; frame++)
            Loop.Step();
        var picture = screen.Draw();
        Loop.End();
        return picture;
    }
}
