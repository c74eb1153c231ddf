using Engine.Tests;
using GameCore.Tests.Sample;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Tools;

namespace Client.Tests.Tools;

/// <summary>A copy of the files that tools write, which they take for the content while it lasts. Make it once the game has started.</summary>
public sealed class ContentCopy : IDisposable
{
    private readonly TempFolder _folder = new();
    private readonly ContentFolder _source;

    public ContentCopy()
    {
        foreach (var kind in (string[])["BattleVyr", "StageInfoVyr", "DialogVyr"])
        {
            Directory.CreateDirectory(PathOf(kind));
            foreach (var file in new DirectoryInfo(Path.Combine(SampleData.Content, "Bundles", kind)).GetFiles())
                file.CopyTo(PathOf($"{kind}/{file.Name}"));
        }

        Asset.AddSource(_source = new ContentFolder(_folder.Root));
        Scenes.Loaded += GoFirst;
    }

    /// <summary>Starts a tool as the command line does, and waits for its controls.</summary>
    public static T StartTool<T>()
        where T : ToolScene
    {
        Layouts.LoadScene(FirstScene.From(["--scene", typeof(T).Name.ToLowerInvariant()])!);
        Player.WaitFor(() => Scenes.FindComponent<T>()?.Object.Find("Content") is { Active: true });
        return Scenes.FindComponent<T>()!;
    }

    /// <param name="name">Such as "BattleVyr/10001.txt".</param>
    public string PathOf(string name) => Path.Combine(_folder.Root, "Bundles", name);

    public string Read(string name) => File.ReadAllText(PathOf(name));

    public void Dispose()
    {
        Scenes.Loaded -= GoFirst;
        Asset.RemoveSource(_source);
        _folder.Dispose();
    }

    // Each scene opens its bundles anew, and what came last counts.
    private void GoFirst(Scene scene, SceneMode mode)
    {
        Asset.RemoveSource(_source);
        Asset.AddSource(_source);
    }
}
