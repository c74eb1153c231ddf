using Vyr.Engine;

namespace Vyr;

internal static class Program
{
    private const string FirstScene = "Scene/VyrTitle";

    private static int Main()
    {
        if (FindContent() is not { } content)
        {
            Console.Error.WriteLine("The folder 'Content' is missing beside the program.");
            return 1;
        }

        ComponentTypes.Register(typeof(Program).Assembly);
        Asset.AddSource(content);
        Preferences.Open(Path.Combine(AppFolders.Data, "preferences.json"));
        // Read while the window opens, which takes its time.
        _ = Task.Run(() => Asset.Load<Template>(FirstScene)?.Prepare());
        GameWindow.Run("Vyr", Color.Parse("#5FA3DC"), () => Layouts.LoadScene(FirstScene, SceneMode.First));
        return 0;
    }

    /// <summary>What was packed beside the program; while it is being developed, the files themselves.</summary>
    private static Engine.AssetSource? FindContent() =>
        PackedFolder.IsPacked(AppFolders.Shipped) ? new PackedFolder(AppFolders.Shipped)
        : ContentFolder.FindRoot() is { } files ? new ContentFolder(files)
        : null;
}
