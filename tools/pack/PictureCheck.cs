using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>Names pictures that can be drawn, and from which a wrong number or a long word has taken what they are for.</summary>
internal static class PictureCheck
{
    /// <summary>The share of all figures at which their pose is wrong. A small one may have room for it all the same.</summary>
    private const float FewestAlike = 0.25f;

    public static void Run(AssetFile file, Sprite sprite)
    {
        foreach (var mistake in Find(file, sprite))
            EngineLog.Warning($"{(file is SeriesDrawing drawing ? PlaceOf(drawing, mistake) : file.PlaceOf(1))}: {mistake}");
    }

    /// <summary>Of what is empty, the edge has cut off all.</summary>
    private static IEnumerable<string> Find(AssetFile file, Sprite sprite) =>
        EmptyPictures.Find(file, sprite.Picture).ToArray() is { Length: > 0 } empty ? empty : CutPictures.Find(file, sprite);

    /// <summary>
    /// A wrong figure spoils all its poses, and a wrong pose all figures. Named alike, either is told only once. Rows without
    /// an id often share a line, so their pictures are named.
    /// </summary>
    private static string PlaceOf(SeriesDrawing drawing, string mistake)
    {
        var row = drawing.PlaceOf(1);
        SeriesDrawing[] others = [.. drawing.Source.Files.OfType<SeriesDrawing>().Where(other => other.Series == drawing.Series && other.Name == drawing.Name && other.PlaceOf(1) != row)];
        var alike = others.Count(other => other.Load(typeof(Sprite)) is Sprite shown && Find(other, shown).Contains(mistake));
        return alike > others.Length * FewestAlike
            ? $"{drawing.Series}, many pictures {drawing.Name}"
            : $"{row}, {(row.Contains(", row ") ? $"a picture of {AssetPath.FolderOf(drawing.Path)}" : AssetPath.WithoutExtension(drawing.Path))}";
    }
}
