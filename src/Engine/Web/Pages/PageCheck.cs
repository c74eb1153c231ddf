namespace Vyr.Engine;

/// <summary>Reads the pages of a source as their view does, and names those whose tags don't close.</summary>
public static class PageCheck
{
    public static IEnumerable<string> Run(AssetSource source) =>
        from file in source.Files
        where file.Extension == ".html"
        let line = PageReader.FindOpenTag(file.ReadText())
        where line != null
        select $"{file.PlaceOf(line.Value)}: here or above, a tag is not closed, or closed without being open.";
}
