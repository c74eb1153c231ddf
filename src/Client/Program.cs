using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Startup;
using Vyr.Tools;

namespace Vyr;

internal static class Program
{
    private const string Title = "Vyr";

    private static int Main(string[] args)
    {
        if (args is [ContentCheck.Option])
            return ContentCheck.Run();
        try
        {
            return Play(args);
        }
        catch (CannotStartException error)
        {
            SystemMessage.Show(Title, error.Message);
        }
        catch (Exception error)
        {
            Console.Error.WriteLine(error);
            SystemMessage.Show(Title, $"The game can't go on.\n{error.GetBaseException().Message}");
        }

        return 1;
    }

    /// <returns>The program's exit code.</returns>
    private static int Play(string[] args)
    {
#if DEBUG
        // Players are spared what only says how things go.
        EngineLog.Written += (_, text) => Console.Error.WriteLine(text);
#endif
        var isTool = FirstScene.IsTool(args);
        if (FindContent(isTool) is not { } addContent)
            throw new CannotStartException("The folder 'Content' is missing beside the program.\nUnpack the whole folder first, and start the game there.");

        // The window takes its time to open, so all else that the first frame needs is done beside it.
        var content = Task.Run(addContent);
        // Only the content tells which tools there are.
        if (args.Length > 0)
            content.GetAwaiter().GetResult();
        if (FirstScene.From(args) is not { } scene)
        {
            // Whoever gives arguments reads the console, and a script must not wait at a box. On Windows there may be none to read.
            if (OperatingSystem.IsWindows())
                SystemMessage.Show(Title, FirstScene.Help);
            else
                Console.Error.WriteLine(FirstScene.Help);
            return 2;
        }

        // A tool runs beside the game and other tools, so it must not take their saved players or write over their preferences.
        if (isTool)
            AppFolders.Data = Path.Combine(AppFolders.Data, "Tools", Path.GetFileName(scene));
        Preferences.Open(Path.Combine(AppFolders.Data, "preferences.json"));
        var prepared = Task.Run(() =>
        {
            content.GetAwaiter().GetResult();
            // What is damaged is told to the player by those who need it.
            Guard.Run("Early start", () => Prepare(scene));
            if (!isTool)
                Guard.Run("Early start", () => OwnServer.Begin(ShippedOptions.ReadServerOption()));
        });
        GameWindow.Run(Title, Color.Parse("#5FA3DC"), () =>
        {
            prepared.GetAwaiter().GetResult();
            if (Asset.Load<Sprite>("GUI/Title/WindowIcon") is { } icon)
                GameWindow.SetIcon(icon.Picture);
            Services.BeforeSceneLoad();
            Layouts.LoadScene(scene, SceneMode.First);
        });
        return 0;
    }

    /// <summary>Reads the scene and what it shows first.</summary>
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
    /// made, and for the tools that change them, the content's files. Nothing if there are neither.
    /// </summary>
    private static Action? FindContent(bool isTool)
    {
        var files = ContentFolder.FindRoot();
        return PackedFolder.IsPacked(AppFolders.Shipped) && !(isTool && files != null)
            ? () => Bundle.ReadFile(Path.Combine(AppFolders.Shipped, PackedFolder.Resources)).Open()
            : files != null ? () => Asset.AddSource(new ContentFolder(files)) : null;
    }
}
