using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>The window with its GPU device, as the graphics library wants it.</summary>
internal sealed class HostGame : Game
{
    private readonly GraphicsDeviceManager _graphics;
    private readonly Action<HostGame>? _step;
    private bool _isShown;
    private FramePace? _pace;
    private SceneDrawing? _drawing;
    private FrameTarget? _frame;
    private SpriteBatch? _copy;

    /// <param name="step">Runs before each drawing; without it nothing is drawn by itself.</param>
    public HostGame(int width, int height, Action<HostGame>? step)
    {
        _step = step;
        if (step != null)
        {
            // The screen may be a smaller one than last time.
            var display = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode;
            (width, height) = (Math.Min(Enlarge(width), display.Width), Math.Min(Enlarge(height), display.Height));
        }

        _graphics = new GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = width,
            PreferredBackBufferHeight = height,
            PreferredDepthStencilFormat = DepthFormat.Depth24Stencil8,
            GraphicsProfile = GraphicsProfile.HiDef,
            SynchronizeWithVerticalRetrace = false,
            HardwareModeSwitch = false,
        };
        // The library would keep a core busy for up to two milliseconds before each frame, and hear of no answers meanwhile.
        IsFixedTimeStep = false;
        InactiveSleepTime = TimeSpan.Zero;
        IsMouseVisible = true;
        Window.AllowUserResizing = true;

        static int Enlarge(int size) => (int)MathF.Round(size * WindowSystem.Enlargement);
    }

    public SceneDrawing Drawing => _drawing ??= new SceneDrawing(GraphicsDevice);

    /// <summary>Opens the window with its device, which would otherwise come with the first frame.</summary>
    public void Open() => ((IGraphicsDeviceManager)_graphics).CreateDevice();

    /// <summary>Fills the window with a colour at once.</summary>
    public void Show(Color color)
    {
        // The first picture still has the size that the window was made with.
        for (var i = 0; i < 2; i++)
        {
            GraphicsDevice.Clear(new Microsoft.Xna.Framework.Color(color.R, color.G, color.B));
            GraphicsDevice.Present();
        }
    }

    protected override void Update(GameTime gameTime)
    {
        // The first call comes before the window is shown: what takes long would keep it away.
        if (!_isShown)
        {
            _isShown = true;
            return;
        }

        _pace ??= new FramePace();
        var frames = _pace.Take();
        if (frames == 0)
        {
            // Most loads are chains of short ones, each of which would wait for the next frame.
            if (MainThread.WaitForWork(_pace.Rest))
                Loop.TakeAnswers();
            SuppressDraw();
        }

        while (frames-- > 0)
        {
            _step?.Invoke(this);
            if (Loop.IsQuitting)
                break;
        }
    }

    protected override void Draw(GameTime gameTime)
    {
        if (_step == null)
            return;
        var samples = FrameTarget.SamplesFor(GameWindow.Quality);
        if (samples == 0)
        {
            Drawing.Draw(null);
            return;
        }

        var frame = (_frame ??= new FrameTarget(GraphicsDevice)).Fit((int)Screen.Pixels.X, (int)Screen.Pixels.Y, samples);
        Drawing.Draw(frame);
        GraphicsDevice.SetRenderTarget(null);
        _copy ??= new SpriteBatch(GraphicsDevice);
        _copy.Begin(SpriteSortMode.Immediate, BlendState.Opaque, SamplerState.PointClamp);
        _copy.Draw(frame, Vector2.Zero, Microsoft.Xna.Framework.Color.White);
        _copy.End();
    }

    /// <summary>Called when the player closes the window, and when the program ends by itself.</summary>
    protected override void OnExiting(object sender, ExitingEventArgs args)
    {
        if (_step != null && !Loop.IsQuitting)
            Loop.Close();
        args.Cancel = _step != null && !Loop.IsQuitting;
        base.OnExiting(sender, args);
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            _drawing?.Dispose();
            _frame?.Dispose();
            _copy?.Dispose();
        }

        base.Dispose(disposing);
    }
}
