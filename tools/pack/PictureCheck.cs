using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>Names pictures that can be drawn, and from which a wrong number or a long word has taken what they are for.</summary>
internal static class PictureCheck
{
    public static void Run(AssetFile file, Sprite sprite)
    {
        foreach (var mistake in Find(file, sprite))
            EngineLog.Warning($"{(file is SeriesDrawing drawing ? PlaceOf(drawing, mistake) : file.PlaceOf(1))}: {mistake}");
    }

    private static IEnumerable<string> Find(AssetFile file, Sprite sprite) => EmptyPictures.Find(file, sprite.Picture).Concat(CutPictures.Find(file, sprite));

    /// <summary>
    /// A wrong figure spoils all its poses, and a wrong pose all figures. Named alike, either is told only once. Rows without
    /// an id often share a line, so their pictures are named.
    /// </summary>
    private static string PlaceOf(SeriesDrawing drawing, string mistake)
    {
        var row = drawing.PlaceOf(1);
        var next = drawing.Source.Files.OfType<SeriesDrawing>().FirstOrDefault(other => other.Series == drawing.Series && other.Name == drawing.Name && other.PlaceOf(1) != row);
        return next?.Load(typeof(Sprite)) is Sprite sprite && Find(next, sprite).Any()
            ? $"{drawing.Series}, all pictures {drawing.Name}"
            : $"{row}, {(row.Contains(", row ") ? $"a picture of {AssetPath.FolderOf(drawing.Path)}" : AssetPath.WithoutExtension(drawing.Path))}";
    }
}
