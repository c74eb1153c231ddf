using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>
/// Draws the scenes into pictures, without a window that anybody sees. The caller steps the frames by hand with
/// <see cref="Loop.Step"/>.
/// </summary>
public sealed class OffScreen : IDisposable
{
    private readonly HostGame _host;
    private readonly FrameTarget _frame;
    private RenderTarget2D _target = null!;

    public OffScreen(int width, int height)
    {
        VirtualDisplay.StartIfNeeded();
        _host = new HostGame(64, 64, null);
        _host.RunOneFrame();
        _frame = new FrameTarget(_host.GraphicsDevice);
        Resize(width, height);
    }

    public void Resize(int width, int height)
    {
        Screen.Resize(width, height);
        _target = _frame.Fit(width, height);
    }

    /// <summary>What a window would show now.</summary>
    public Picture Draw()
    {
        _host.Drawing.Draw(_target);
        _host.GraphicsDevice.SetRenderTarget(null);
        // Only now does the graphics library free the textures that were given back.
        _host.GraphicsDevice.Present();
        var pixels = new byte[_target.Width * _target.Height * 4];
        _target.GetData(pixels);
        // What shows through the picture is the black behind it.
        for (var i = 3; i < pixels.Length; i += 4)
            pixels[i] = 255;
        return new Picture(_target.Width, _target.Height, pixels);
    }

    public void Dispose()
    {
        _frame.Dispose();
        _host.Dispose();
    }
}
