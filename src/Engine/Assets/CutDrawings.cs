namespace Vyr.Engine;

/// <summary>Finds things that are far larger than their picture, and cut off by its edges. Mostly a size has lost its point.</summary>
public static class CutDrawings
{
    /// <param name="content">Only drawings of rows count: others may be cut to their outline.</param>
    /// <param name="path">Where the things have a folder each, whose first drawing tells their size.</param>
    public static IEnumerable<string> Find(ContentFolder content, string path) =>
        content.Files.OfType<SeriesDrawing>().Where(drawing => drawing.Path.StartsWith(path, StringComparison.Ordinal))
            .DistinctBy(drawing => AssetPath.FolderOf(drawing.Path)).AsParallel().AsOrdered()
            .Where(drawing => drawing.Load(typeof(Sprite)) is Sprite shown && IsCut(shown.Picture))
            .Select(drawing => $"{drawing.PlaceOf(1)}: the figure is cut off, since it is larger than its picture.");

    /// <summary>Whether more than half of the upper, left or right edge is filled. On the lower one a figure may stand.</summary>
    private static bool IsCut(Picture picture)
    {
        var (width, height, pixels) = (picture.Width, picture.Height, picture.Pixels);
        return IsFilled(width, x => x) || IsFilled(height, y => y * width) || IsFilled(height, y => (y * width) + width - 1);

        bool IsFilled(int length, Func<int, int> getPixel) => Enumerable.Range(0, length).Count(i => pixels[(getPixel(i) * 4) + 3] > 0) > length / 2;
    }
}
