using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>A picture as large as the window that frames are drawn into, with smooth edges.</summary>
internal sealed class FrameTarget(GraphicsDevice device) : IDisposable
{
    private const int UsualSamples = 4;

    private int _samples;

    /// <summary>Whether the machine draws without a GPU; smooth edges would then cost half of its frames.</summary>
    public static bool IsCostly { get; } = GraphicsAdapter.DefaultAdapter.Description is { } name
        && (name.Contains("llvmpipe", StringComparison.OrdinalIgnoreCase) || name.Contains("softpipe", StringComparison.OrdinalIgnoreCase) || name.Contains("SwiftShader", StringComparison.OrdinalIgnoreCase));

    public RenderTarget2D? Picture { get; private set; }

    /// <summary>How many samples a pixel gets; 0 if edges stay as they are.</summary>
    public static int SamplesFor(PictureQuality quality) => quality switch
    {
        PictureQuality.Low => 0,
        PictureQuality.High => IsCostly ? UsualSamples : UsualSamples * 2,
        _ => IsCostly ? 0 : UsualSamples,
    };

    /// <summary>The picture, made anew if the window has another size or quality.</summary>
    public RenderTarget2D Fit(int width, int height, int samples = UsualSamples)
    {
        if (Picture?.Width == width && Picture.Height == height && _samples == samples)
            return Picture;
        Picture?.Dispose();
        _samples = samples;
        return Picture = new RenderTarget2D(
            device, width, height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8, samples, RenderTargetUsage.DiscardContents);
    }

    public void Dispose() => Picture?.Dispose();
}
