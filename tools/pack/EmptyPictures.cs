using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>Finds drawings of which nothing is left in the picture: some number has lost its point or its sign, and all lies beside it.</summary>
internal static partial class EmptyPictures
{
    private const string Portraits = "Bundles/HeroHeadMonster/";

    /// <summary>The share of its pixels at which a portrait has a line in its middle. Faces have three times as many.</summary>
    private const float FewestLines = 0.004f;

    /// <summary>By how much a line differs from what is beside it, and a soft shade doesn't.</summary>
    private const int Contrast = 40;

    /// <summary>Some figures lack a part, such as hair at the back. Their drawings of it hold nothing.</summary>
    [GeneratedRegex(@"<(\w+:)?(path|rect|circle|ellipse|line|polyline|polygon|text|image)\b")]
    private static partial Regex Shape { get; }

    public static IEnumerable<string> Find(AssetFile file, Picture picture)
    {
        var pixels = MemoryMarshal.Cast<byte, int>(picture.Pixels);
        var isEmpty = pixels[0] == 0;
        if (file.Extension != SvgFile.Extension)
            return [];
        if (!(isEmpty || file is SeriesDrawing) || pixels.ContainsAnyExcept(pixels[0]))
            return file.Path.StartsWith(Portraits, StringComparison.Ordinal) && !HasMiddle(picture) ? ["hardly anything is to be seen in the middle, where the face belongs."] : [];
        // One shape may be plain on purpose: a dark place for talks, or what windows colour and stretch.
        return Shape.Count(file.ReadText()) < (isEmpty ? 1 : 2) ? []
            : [$"nothing {(isEmpty ? "" : "but one colour ")}is to be seen. What is drawn lies beside it, or is far too large or small."];
    }

    private static bool HasMiddle(Picture picture)
    {
        var (width, height, pixels) = (picture.Width, picture.Height, picture.Pixels);
        var lines = 0;
        for (var y = height / 4; y < height * 3 / 4; y++)
        {
            for (var x = Math.Max(1, width / 4); x < width * 3 / 4; x++)
            {
                if (Enumerable.Range(((y * width) + x) * 4, 3).Any(part => Math.Abs(pixels[part] - pixels[part - 4]) > Contrast))
                    lines++;
            }
        }

        return lines > width * height * FewestLines;
    }
}
