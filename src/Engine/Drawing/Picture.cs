namespace Vyr.Engine;

/// <summary>
/// Pixels: four bytes each (red, green, blue, alpha; colours not multiplied with alpha), top row first. Drawing keeps
/// its copy on the GPU; without one, everything but the drawing works the same.
/// </summary>
public sealed class Picture
{
    public static readonly Picture White = new(1, 1, [255, 255, 255, 255]);

    private readonly byte[]? _pixels;
    private readonly Func<byte[]>? _unpack;
    private readonly WeakReference<byte[]> _unpacked = new(null!);

    public Picture(int width, int height, byte[] pixels)
        : this(width, height)
    {
        _pixels = pixels;
    }

    /// <summary>A picture whose pixels are made when they are needed, and dropped when memory is.</summary>
    internal Picture(int width, int height, Func<byte[]> unpack)
        : this(width, height)
    {
        _unpack = unpack;
    }

    private Picture(int width, int height) => (Width, Height) = (width, height);

    public int Width { get; }

    public int Height { get; }

    public byte[] Pixels
    {
        get
        {
            if (_pixels != null)
                return _pixels;
            if (!_unpacked.TryGetTarget(out var pixels))
                _unpacked.SetTarget(pixels = _unpack!());
            return pixels;
        }
    }

    /// <summary>The bytes of a PNG file.</summary>
    public byte[] ToPng() => PictureFile.EncodePng(this);

    /// <summary>The bytes of a WebP file: much smaller, and not exact.</summary>
    public byte[] ToWebp() => PictureFile.EncodeWebp(this);

    /// <summary>Counts how often the pixels were changed; 0 for a picture that stays as it is.</summary>
    internal int Version { get; private set; }

    /// <summary>Tells drawing that the pixels are others now.</summary>
    internal void MarkChanged() => Version++;

    /// <summary>Those that will be seen soon. Drawing brings a few of them in each frame.</summary>
    internal static Queue<Picture> Coming { get; set; } = [];

    /// <summary>What drawing keeps with the picture.</summary>
    internal object? DrawingData { get; set; }

    /// <summary>As <see cref="DrawingData"/>, for surfaces over which the picture repeats.</summary>
    internal object? RepeatingData { get; set; }
}
