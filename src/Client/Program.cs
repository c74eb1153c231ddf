using Vyr.Engine;

namespace Vyr;

internal static class Program
{
    private static int Main()
    {
        if (ContentFolder.FindRoot() is not { } content)
        {
            Console.Error.WriteLine("The folder 'content' is missing beside the program.");
            return 1;
        }

        ComponentTypes.Register(typeof(Program).Assembly);
        Assets.AddSource(new ContentFolder(content));
        GameWindow.Run("Vyr", () => Layouts.LoadScene("Scene/VyrTitle", SceneMode.First));
        return 0;
    }
}
