using Vyr.Engine;
using Vyr.Runtime;

namespace Vyr;

internal static class Program
{
    private static int Main(string[] args)
    {
        if (!AddContent(FirstScene.IsTool(args)))
        {
            Console.Error.WriteLine("The folder 'Content' is missing beside the program.");
            return 1;
        }

        if (FirstScene.From(args) is not { } scene)
        {
            Console.Error.WriteLine(FirstScene.Help);
            return 2;
        }

        // A tool runs beside the game and other tools, so it must not take their saved players or write over their preferences.
        if (FirstScene.IsTool(args))
            AppFolders.Data = Path.Combine(AppFolders.Data, "Tools", Path.GetFileName(scene));
        Preferences.Open(Path.Combine(AppFolders.Data, "preferences.json"));
        _ = Task.Run(() => Prepare(scene));
        GameWindow.Run("Vyr", Color.Parse("#5FA3DC"), () =>
        {
            if (Asset.Load<Sprite>("GUI/Title/WindowIcon") is { } icon)
                GameWindow.SetIcon(icon.Picture);
            Services.BeforeSceneLoad();
            Layouts.LoadScene(scene, SceneMode.First);
        });
        return 0;
    }

    /// <summary>Reads the scene and what it shows first while the window opens, which takes its time.</summary>
    private static void Prepare(string scene)
    {
        if (Asset.Load<Template>(scene) is not { } template)
            return;
        template.Prepare();
        foreach (var part in template.Parts)
            part.Prepare();
    }

    /// <summary>
    /// Of what was packed beside the program only its own resources: the rest comes from the server. While the game is being
    /// made, and for the tools that change them, the content's files.
    /// </summary>
    private static bool AddContent(bool isTool)
    {
        var files = ContentFolder.FindRoot();
        if (PackedFolder.IsPacked(AppFolders.Shipped) && !(isTool && files != null))
            Bundle.ReadFile(Path.Combine(AppFolders.Shipped, PackedFolder.Resources)).Open();
        else if (files != null)
            Asset.AddSource(new ContentFolder(files));
        else
            return false;
        return true;
    }
}
