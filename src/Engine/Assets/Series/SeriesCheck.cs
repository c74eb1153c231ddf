using System.Text.RegularExpressions;

namespace Vyr.Engine;

/// <summary>Names values of rows that nothing is made from. Mostly they are misspelt, and what holds for all rows stands in for them.</summary>
public static partial class SeriesCheck
{
    private const string Part = ".part";

    /// <summary>What the series itself asks for, and what tells its reader what a row is.</summary>
    private static readonly string[] Known = ["id", "name", "path", "each", "from", "part", "size", "view", "what"];

    /// <summary>Both names that "{hit-a}" may mean.</summary>
    [GeneratedRegex(@"\{(?=(?<name>[\w-]+))(?<name>\w+)")]
    private static partial Regex Used { get; }

    // What is made may have texts too, but those have no path.
    [GeneratedRegex(@"<!--[\s\S]*?-->|<(?:rows|row|drawing|text(?=[^<>]*\spath=)|include)(?:\s+(?<name>[\w-]+)=""[^""]*"")+")]
    private static partial Regex InSeries { get; }

    [GeneratedRegex(@"<!--[\s\S]*?-->|<include(?:\s+(?<name>[\w-]+)=""[^""]*"")+")]
    private static partial Regex InPart { get; }

    public static IEnumerable<string> Run(ContentFolder content) =>
        from file in content.ListPaths()
        where IsA(AssetSeries.Extension, file.Name) || IsA(Part, file.Name) || IsA(DrawingParts.Extension, file.Name)
        let text = File.ReadAllText(file.Path)
        // The parts of a series may lie beside its folder.
        group (file.Name, Text: text) by file.Name.Split('/')[0] into files
        let used = files.SelectMany(file => Used.Matches(file.Text)).SelectMany(match => match.Groups["name"].Captures).Select(name => name.Value).Concat(Known).ToHashSet()
        from file in files
        where !IsA(DrawingParts.Extension, file.Name)
        from element in (IsA(Part, file.Name) ? InPart : InSeries).Matches(file.Text)
        from value in element.Groups["name"].Captures
        where !used.Contains(value.Value) && !value.Value.StartsWith("data-", StringComparison.Ordinal)
        select $"{file.Name}, line {1 + file.Text.AsSpan(0, value.Index).Count('\n')}: nothing is made from the value {value.Value}.";

    private static bool IsA(string extension, string name) => name.EndsWith(extension, StringComparison.OrdinalIgnoreCase);
}
