using System.Runtime.CompilerServices;

namespace Vyr.Engine;

/// <summary>A picture on its way to the GPU: colours multiplied with alpha, edges repeated outwards, and halved at will.</summary>
internal sealed class PixelBlock
{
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
        var source = picture.Pixels;
        for (var y = 0; y < height; y++)
        {
            var row = Math.Clamp(top + y - margin, 0, picture.Height - 1) * picture.Width;
            for (var x = 0; x < width; x++)
            {
                var from = (row + Math.Clamp(x - margin, 0, picture.Width - 1)) * 4;
                var to = (y * width + x) * 4;
                int alpha = source[from + 3];
                Pixels[to] = (byte)((source[from] * alpha + 127) / 255);
                Pixels[to + 1] = (byte)((source[from + 1] * alpha + 127) / 255);
                Pixels[to + 2] = (byte)((source[from + 2] * alpha + 127) / 255);
                Pixels[to + 3] = (byte)alpha;
            }
        }
    }

    /// <summary>Each pixel becomes the mean of four.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Halve()
    {
        var (width, height) = (Math.Max(Width / 2, 1), Math.Max(Height / 2, 1));
        var (right, down) = (Width > 1 ? 4 : 0, Height > 1 ? Width * 4 : 0);
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var from = (y * 2 * Width + x * 2) * 4;
                var to = (y * width + x) * 4;
                for (var part = 0; part < 4; part++)
                {
                    var sum = Pixels[from + part] + Pixels[from + right + part] + Pixels[from + down + part] + Pixels[from + right + down + part];
                    Pixels[to + part] = (byte)((sum + 2) / 4);
                }
            }
        }

        (Width, Height) = (width, height);
    }
}
