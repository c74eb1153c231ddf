using Vyr.Engine;
using Vyr.Runtime;

namespace Vyr;

internal static class Program
{
    private static int Main(string[] args)
    {
        if (!AddContent())
        {
            Console.Error.WriteLine("The folder 'Content' is missing beside the program.");
            return 1;
        }

        if (FirstScene.From(args) is not { } scene)
        {
            Console.Error.WriteLine(FirstScene.Help);
            return 2;
        }

        Preferences.Open(Path.Combine(AppFolders.Data, "preferences.json"));
        // Read while the window opens, which takes its time.
        _ = Task.Run(() => Asset.Load<Template>(scene)?.Prepare());
        GameWindow.Run("Vyr", Color.Parse("#5FA3DC"), () =>
        {
            if (Asset.Load<Sprite>("GUI/Title/WindowIcon") is { } icon)
                GameWindow.SetIcon(icon.Picture);
            Services.BeforeSceneLoad();
            Layouts.LoadScene(scene, SceneMode.First);
        });
        return 0;
    }

    /// <summary>
    /// Of what was packed beside the program only its own resources: the rest comes from the server. While the game is being
    /// made, the content's files.
    /// </summary>
    private static bool AddContent()
    {
        if (PackedFolder.IsPacked(AppFolders.Shipped))
            Bundle.ReadFile(Path.Combine(AppFolders.Shipped, PackedFolder.Resources)).Open();
        else if (ContentFolder.FindRoot() is { } files)
            Asset.AddSource(new ContentFolder(files));
        else
            return false;
        return true;
    }
}
