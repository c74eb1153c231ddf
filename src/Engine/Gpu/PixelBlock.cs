using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vyr.Engine;

/// <summary>A picture on its way to the GPU: colours multiplied with alpha, edges repeated outwards, and halved at will.</summary>
internal sealed class PixelBlock
{
    private const uint Even = 0x00FF00FF, Half = 0x00020002;

    public byte[] Pixels { get; private set; } = [];

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <param name="top">The picture's row to begin with.</param>
    // Both run over millions of pixels in their first call, before the compiler would get to its best code by itself.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Fill(Picture picture, int margin, int width, int height, int top = 0)
    {
        (Width, Height) = (width, height);
        if (Pixels.Length < width * height * 4)
            Pixels = new byte[width * height * 4];
        var source = MemoryMarshal.Cast<byte, uint>(picture.Pixels);
        var target = MemoryMarshal.Cast<byte, uint>(Pixels.AsSpan());
        for (var y = 0; y < height; y++)
        {
            var from = source.Slice(Math.Clamp(top + y - margin, 0, picture.Height - 1) * picture.Width, picture.Width);
            var to = target.Slice(y * width, width);
            for (var x = 0; x < width; x++)
                to[x] = Multiply(from[Math.Clamp(x - margin, 0, from.Length - 1)]);
        }
    }

    /// <summary>Each pixel becomes the mean of four.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Halve()
    {
        var (width, height) = (Math.Max(Width / 2, 1), Math.Max(Height / 2, 1));
        var (right, down) = (Width > 1 ? 1 : 0, Height > 1 ? Width : 0);
        var pixels = MemoryMarshal.Cast<byte, uint>(Pixels.AsSpan());
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var from = y * 2 * Width + x * 2;
                var (a, b, c, d) = (pixels[from], pixels[from + right], pixels[from + down], pixels[from + right + down]);
                // Two colours at a time, each with room for the sum of four.
                var even = (a & Even) + (b & Even) + (c & Even) + (d & Even) + Half;
                var odd = (a >> 8 & Even) + (b >> 8 & Even) + (c >> 8 & Even) + (d >> 8 & Even) + Half;
                pixels[y * width + x] = even >> 2 & Even | (odd >> 2 & Even) << 8;
            }
        }

        (Width, Height) = (width, height);
    }

    /// <summary>A colour multiplied with its alpha. Most pixels are solid or empty.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Multiply(uint color)
    {
        var alpha = color >> 24;
        if (alpha == 255)
            return color;
        if (alpha == 0)
            return 0;
        return ((color & 255) * alpha + 127) / 255
            | ((color >> 8 & 255) * alpha + 127) / 255 << 8
            | ((color >> 16 & 255) * alpha + 127) / 255 << 16
            | alpha << 24;
    }
}
