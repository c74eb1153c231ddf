namespace Vyr.Engine;

/// <summary>The window that the game is played in. It drives the frames until the program ends.</summary>
public static class GameWindow
{
    private static HostGame? _host;

    /// <summary>Whether the window has the keyboard.</summary>
    public static bool IsFocused => _host?.IsActive ?? false;

    /// <summary>
    /// Opens the window, runs <paramref name="begin"/> and then frame after frame until the player closes the window or
    /// the program asks to end. All destroy steps have run when the call returns.
    /// </summary>
    public static void Run(string title, Action begin)
    {
        var hasBegun = false;
        using var host = new HostGame((int)Screen.Reference.X, (int)Screen.Reference.Y, Step);
        using var input = new WindowInput(host.Window);
        _host = host;
        host.Window.Title = title;
        try
        {
            host.Run();
        }
        finally
        {
            _host = null;
            Loop.End();
        }

        void Step(HostGame game)
        {
            var size = game.GraphicsDevice.PresentationParameters;
            Screen.Resize(size.BackBufferWidth, size.BackBufferHeight);
            if (!hasBegun)
            {
                hasBegun = true;
                begin();
            }

            Loop.Step();
            if (Loop.IsQuitting)
                game.Exit();
        }
    }
}
