using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>
/// Draws the scenes into pictures, without a window that anybody sees. The caller steps the frames by hand with
/// <see cref="Loop.Step"/>.
/// </summary>
public sealed class OffScreen : IDisposable
{
    private readonly HostGame _host;
    private RenderTarget2D? _target;

    public OffScreen(int width, int height)
    {
        VirtualDisplay.StartIfNeeded();
        _host = new HostGame(64, 64, null);
        _host.RunOneFrame();
        Resize(width, height);
    }

    public void Resize(int width, int height)
    {
        Screen.Resize(width, height);
        if (_target?.Width == width && _target.Height == height)
            return;
        _target?.Dispose();
        _target = new RenderTarget2D(_host.GraphicsDevice, width, height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8);
    }

    /// <summary>What a window would show now.</summary>
    public Picture Draw()
    {
        _host.Drawing.Draw(_target);
        _host.GraphicsDevice.SetRenderTarget(null);
        var pixels = new byte[_target!.Width * _target.Height * 4];
        _target.GetData(pixels);
        // What shows through the picture is the black behind it.
        for (var i = 3; i < pixels.Length; i += 4)
            pixels[i] = 255;
        return new Picture(_target.Width, _target.Height, pixels);
    }

    public void Dispose()
    {
        _target?.Dispose();
        _host.Dispose();
    }
}
