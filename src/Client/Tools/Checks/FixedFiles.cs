using System.Reflection;
using System.Text.RegularExpressions;
using Vyr.Engine;
using Vyr.Ui;

namespace Vyr.Tools;

/// <summary>
/// Finds files that are gone, though the game's own code names them: among all its texts, these are the ones that look like
/// a file in a folder that there is. Some are only the beginning of a name, to which the code adds a number. The layouts of
/// windows stand in attributes, which are no texts.
/// </summary>
internal static partial class FixedFiles
{
    /// <summary>Where such names begin.</summary>
    private static readonly string[] Roots = ["", "Resources/", "Bundles/", "Bundles/Sound/", "Bundles/Skill/"];

    /// <summary>The game data in one file, for who ships them with the program.</summary>
    private const string Optional = "Resources/settings";

    /// <summary>What servers hand out and read as plain files, for which capitals and extensions count. Assets are found however they are written.</summary>
    private const string Served = "Resources/Word/";

    [GeneratedRegex(@"^(?:Assets/)?(?<name>\w+(?:/\w+)+)(?<extension>\.\w+)?$")]
    private static partial Regex FileName { get; }

    private static IEnumerable<string> WindowLayouts =>
        typeof(FixedFiles).Assembly.GetTypes().Select(type => type.GetCustomAttribute<WindowAttribute>()?.Layout).OfType<string>();

    public static IEnumerable<string> FindLost()
    {
        string[] files = [.. Asset.Sources.SelectMany(source => source.Files).Select(file => file.Key).Distinct()];
        var folders = files.Select(AssetPath.FolderOf).ToHashSet();
        var asked = ProgramTexts.All.Concat(WindowLayouts).Select(text => FileName.Match(text)).Where(match => match.Success)
            .Select(match => (Name: match.Groups["name"].Value, Extension: match.Groups["extension"].Value)).Distinct();
        foreach (var (name, extension) in asked.Where(ask => ask.Name != Optional))
        {
            string[] places = [.. Roots.Where(root => Begins(root + name.Split('/')[0] + "/")).Select(root => root + name)
                .OrderByDescending(place => folders.Contains(AssetPath.FolderOf(place.ToLowerInvariant())))];
            var served = places.FirstOrDefault(place => place.StartsWith(Served)) + extension;
            if (served != extension ? !Has(served) : places.Length > 0 && !Array.Exists(places, place => Array.Exists(files, file => IsNamed(file, place))))
                yield return TellLost(served != extension ? served : places[0]);
        }

        bool Begins(string folder) => Array.Exists(files, file => file.StartsWith(folder, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Whether there is a file of exactly this name.</summary>
    public static bool Has(string path) => Asset.Sources.Any(source => source.Files.Any(file => file.Path == path));

    public static string TellLost(string path)
    {
        var other = Asset.Sources.SelectMany(source => source.Files).FirstOrDefault(file => file.Path.Equals(path, StringComparison.OrdinalIgnoreCase));
        return $"{path}: there is no such file, and the game asks for it.{(other == null ? "" : $" {other} is another one, for capitals count.")}";
    }

    private static bool IsNamed(string file, string name) =>
        file.StartsWith(name, StringComparison.OrdinalIgnoreCase) && (file.Length == name.Length || name[^1] == '_' || file[name.Length] is '_' || char.IsDigit(file[name.Length]));
}
