using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>Names drawings of which nothing is left in the picture: some number has lost its point or its sign, and all lies beside it.</summary>
internal static partial class EmptyPictures
{
    /// <summary>Some figures lack a part, such as hair at the back. Their drawings of it hold nothing.</summary>
    [GeneratedRegex(@"<(\w+:)?(path|rect|circle|ellipse|line|polyline|polygon|text|image)\b")]
    private static partial Regex Shape { get; }

    public static void Check(AssetFile file, Picture picture)
    {
        var pixels = MemoryMarshal.Cast<byte, int>(picture.Pixels);
        var isEmpty = pixels[0] == 0;
        if (file.Extension != SvgFile.Extension || !(isEmpty || file is SeriesDrawing) || pixels.ContainsAnyExcept(pixels[0]))
            return;
        // One shape may be plain on purpose: a dark place for talks, or what windows colour and stretch.
        if (Shape.Count(file.ReadText()) < (isEmpty ? 1 : 2))
            return;
        // Without the picture's name: a wrong row spoils all poses of a figure, and is told once for each folder.
        EngineLog.Warning($"{file.PlaceOf(1)}: nothing {(isEmpty ? "" : "but one colour ")}is to be seen in a picture of {AssetPath.FolderOf(file.Path)}. What is drawn lies beside it, or is far too large or small.");
    }
}
