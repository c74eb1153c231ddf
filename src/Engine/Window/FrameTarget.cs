using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>A picture as large as the window that frames are drawn into, with smooth edges.</summary>
internal sealed class FrameTarget(GraphicsDevice device) : IDisposable
{
    private const int SamplesPerPixel = 4;

    /// <summary>Whether the machine draws without a GPU; smooth edges would then cost half of its frames.</summary>
    public static bool IsCostly { get; } = GraphicsAdapter.DefaultAdapter.Description is { } name
        && (name.Contains("llvmpipe", StringComparison.OrdinalIgnoreCase) || name.Contains("softpipe", StringComparison.OrdinalIgnoreCase) || name.Contains("SwiftShader", StringComparison.OrdinalIgnoreCase));

    public RenderTarget2D? Picture { get; private set; }

    /// <summary>The picture, made anew if the window has another size.</summary>
    public RenderTarget2D Fit(int width, int height)
    {
        if (Picture?.Width == width && Picture.Height == height)
            return Picture;
        Picture?.Dispose();
        return Picture = new RenderTarget2D(
            device, width, height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8, SamplesPerPixel, RenderTargetUsage.DiscardContents);
    }

    public void Dispose() => Picture?.Dispose();
}
