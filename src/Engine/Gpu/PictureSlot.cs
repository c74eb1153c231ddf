using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>Where a picture's pixels are on the GPU.</summary>
internal sealed class PictureSlot(TexturePage page, int x, int y)
{
    private readonly int _generation = page.Generation;

    public TexturePage Page { get; } = page;

    public Texture2D Texture => Page.Texture;

    public int X { get; } = x;

    public int Y { get; } = y;

    /// <summary>One pixel as a share of the texture's width and height.</summary>
    public float PixelWidth { get; } = 1f / page.Texture.Width;

    public float PixelHeight { get; } = 1f / page.Texture.Height;

    /// <summary>The <see cref="Picture.Version"/> that is there.</summary>
    public int Version { get; set; }

    public bool IsValid => _generation == Page.Generation;
}
