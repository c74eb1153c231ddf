namespace Vyr.Engine;

/// <summary>
/// Pixels: four bytes each (red, green, blue, alpha; colours not multiplied with alpha), top row first. Drawing keeps
/// its copy on the GPU; without one, everything but the drawing works the same.
/// </summary>
public sealed class Picture(int width, int height, byte[] pixels)
{
    public static readonly Picture White = new(1, 1, [255, 255, 255, 255]);

    public int Width { get; } = width;

    public int Height { get; } = height;

    public byte[] Pixels { get; } = pixels;

    /// <summary>The bytes of a PNG file.</summary>
    public byte[] ToPng() => PictureFile.EncodePng(this);

    /// <summary>What drawing keeps with the picture.</summary>
    internal object? DrawingData { get; set; }

    /// <summary>As <see cref="DrawingData"/>, for surfaces over which the picture repeats.</summary>
    internal object? RepeatingData { get; set; }
}
