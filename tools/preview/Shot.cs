using System.Reflection;
using Vyr.Engine;

namespace Vyr.Tools.Preview;

public static class Shot
{
    public static void UseContent(string folder)
    {
        ComponentTypes.Register(Assembly.Load("Vyr"));
        Asset.AddSource(PackedFolder.Open(folder));
        Asset.LoadsAtOnce = true;
    }

    /// <summary>The samples that name their layout or are named after it.</summary>
    public static IEnumerable<(string Sample, string Layout)> ListSamples(AssetSource content) =>
        from type in Samples.All
        let layout = Samples.Find(type.Name)!.Layout ?? content.Files.FirstOrDefault(file => file.Extension == ".xml" && file.Name + "Sample" == type.Name)?.Path
        where layout != null
        select (type.Name, layout);

    /// <summary>Opens a layout with a sample, without drawing, and names the texts that can't be read.</summary>
    public static List<string> Check(string layout, string sample, float after)
    {
        Open(layout, new Options { Data = sample, After = after });
        return TextCheck.Run();
    }

    internal static Picture Take(OffScreen screen, string layout, Options options)
    {
        Open(layout, options);
        foreach (var problem in TextCheck.Run())
            EngineLog.Warning(problem);
        var picture = screen.Draw();
        Loop.End();
        return picture;
    }

    /// <summary>Opens a layout on an empty screen and lets it run.</summary>
    internal static void Open(string layout, Options options)
    {
        var data = options.Data ?? Path.GetFileNameWithoutExtension(layout);
        var sample = Samples.Find(data);
        if (sample == null && options.Data != null)
            throw new InvalidOperationException($"There is no sample class '{data}'. {Samples.Suggest(data)}");
        var template = Asset.Load<Template>(sample?.Layout ?? layout)
            ?? throw new InvalidOperationException($"There is no layout '{layout}'.");

        sample?.Prepare();
        if (template is LayoutTemplate { IsScene: true } scene)
        {
            Scenes.Load(template.Name, scene.BuildScene, SceneMode.First);
            Loop.Step();
            if (Scenes.Current.Roots is [var root, ..])
            {
                sample?.Fill(root);
                WorldView.AddTo(root, options.Zoom);
            }
        }
        else
        {
            var isOfWorld = template is LayoutTemplate { IsOfWorld: true };
            var thing = template.Copy(isOfWorld ? null : NewCanvas());
            sample?.Fill(thing);
            if (isOfWorld)
                WorldView.AddTo(thing, options.Zoom);
        }

        // The first frames start what was made and lay it out.
        for (var frame = 0; frame < 3 || Clock.Time < options.After; frame++)
            Loop.Step();
    }

    /// <summary>A window of the game stands on a canvas, over something that is neither light nor dark.</summary>
    private static SceneObject NewCanvas()
    {
        var camera = new SceneObject("Behind").Add<Camera>();
        camera.Clear = CameraClear.Color;
        camera.Background = Color.Parse("#5B6B77");
        return new SceneObject("Canvas").Add<Canvas>().Object;
    }
}
