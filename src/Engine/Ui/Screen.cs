using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// The window in design units: the origin is its centre, y up. It always shows at least <see cref="Reference"/>; a
/// narrower window is taller, a wider one wider.
/// </summary>
public static class Screen
{
    /// <summary>The size that layouts are drawn for.</summary>
    public static readonly Vector2 Reference = new(1280, 720);

    static Screen() => Reset();

    /// <summary>Raised when the window has another size.</summary>
    public static event Action? Resized;

    /// <summary>The window's size in design units.</summary>
    public static Vector2 Size { get; private set; }

    /// <summary>The window's size in pixels.</summary>
    public static Vector2 Pixels { get; private set; }

    /// <summary>Pixels of one design unit.</summary>
    public static float Scale { get; private set; }

    /// <summary>Called by the host, and by tests, when the window has another size in pixels.</summary>
    public static void Resize(int width, int height)
    {
        var pixels = new Vector2(Math.Max(width, 1), Math.Max(height, 1));
        if (pixels == Pixels)
            return;
        Measure(pixels);
        Guard.Raise("Screen", Resized);
    }

    /// <summary>From a pixel, counted from the window's top left corner, to design units.</summary>
    public static Vector2 FromPixel(Vector2 pixel) => new Vector2(pixel.X - Pixels.X / 2, Pixels.Y / 2 - pixel.Y) / Scale;

    /// <summary>From design units to the pixel, counted from the window's top left corner.</summary>
    public static Vector2 ToPixel(Vector2 point) => new(Pixels.X / 2 + point.X * Scale, Pixels.Y / 2 - point.Y * Scale);

    internal static void Reset()
    {
        Resized = null;
        Measure(Reference);
    }

    private static void Measure(Vector2 pixels)
    {
        Pixels = pixels;
        Scale = Math.Min(pixels.X / Reference.X, pixels.Y / Reference.Y);
        Size = pixels / Scale;
    }
}
