using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>The window that the game is played in. It drives the frames until the program ends.</summary>
public static class GameWindow
{
    private static HostGame? _host;
    private static bool _staysAwake;

    /// <summary>Whether the window has the keyboard.</summary>
    public static bool IsFocused => _host?.IsActive ?? false;

    public static PictureQuality Quality { get; set; } = PictureQuality.Normal;

    /// <summary>Keeps the screen lit while nobody touches anything, for what plays by itself.</summary>
    public static bool StaysAwake
    {
        get => _staysAwake;
        set
        {
            _staysAwake = value;
            if (_host != null)
                WindowSystem.LetScreenSleep(!value);
        }
    }

    /// <summary>Gives the window its picture in the system's bars and lists.</summary>
    public static void SetIcon(Picture picture)
    {
        if (_host != null)
            WindowSystem.SetIcon(_host.Window.Handle, picture);
    }

    /// <summary>
    /// Opens the window, as large as the player left it, runs <paramref name="begin"/> and then frame after frame until
    /// the player closes the window or the program asks to end. All destroy steps have run when the call returns.
    /// </summary>
    /// <param name="ground">Fills the window until the first frame is ready.</param>
    /// <exception cref="CannotStartException">There is no display, or it can't show the game.</exception>
    public static void Run(string title, Color ground, Action begin)
    {
        var hasBegun = false;
        var sound = Task.Run(SoundDevice.Open);
        var memory = new WindowMemory();
        using var host = new HostGame(memory.Size.Width, memory.Size.Height, Step);
        using var input = new WindowInput();
        // Asked to end from outside, the program still saves what its destroy steps save.
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, EndInOrder);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, EndInOrder);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, EndInOrder);
        if (!WindowSystem.HasDisplay)
            throw new CannotStartException("There is no display here. Start the game from a desktop.");
        _host = host;
        host.Window.Title = title;
        StaysAwake = _staysAwake;
        Clipboard.System = (WindowSystem.ReadClipboard, WindowSystem.WriteClipboard);
        try
        {
            DisplayErrors.Ignore(host.Open);
            host.Run();
        }
        catch (NoSuitableGraphicsDeviceException error)
        {
            throw new CannotStartException("This machine can't draw the game: it needs OpenGL 2.1 with framebuffer objects.\nA newer graphics driver may help.", error);
        }
        finally
        {
            memory.Keep();
            Loop.End();
            Clipboard.System = null;
            _host = null;
        }

        void Step(HostGame game)
        {
            var size = game.GraphicsDevice.PresentationParameters;
            Screen.Resize(size.BackBufferWidth, size.BackBufferHeight);
            if (!hasBegun)
            {
                hasBegun = true;
                memory.Restore(game.Window.Handle);
                game.Show(ground);
                sound.Wait();
                begin();
            }

            memory.Note(game.Window.Handle);
            Loop.Step();
            if (InputField.Current is { } field)
                WindowSystem.SetWritingPlace(Screen.ToPixel(field.CaretPlace), field.LineHeight * Screen.Scale);
            if (Loop.IsQuitting)
                game.Exit();
            // The game goes on, but nobody sees it.
            if (WindowSystem.IsMinimized(game.Window.Handle))
                game.SuppressDraw();
        }
    }

    private static void EndInOrder(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Loop.Quit();
    }
}
