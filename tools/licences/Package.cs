using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Vyr.Tools.Licences;

/// <summary>What others have made, with the texts of its licences.</summary>
internal sealed record Package(string Name, string[] Licences)
{
    /// <returns>Where the package lies that the file comes from. Nothing for the game's own files.</returns>
    public static string? FindFolder(string file)
    {
        var folder = Path.GetDirectoryName(file);
        // Not every folder above may be read, which these options pass over.
        while (folder != null && !Directory.EnumerateFiles(folder, "*.nuspec", new EnumerationOptions()).Any())
            folder = Path.GetDirectoryName(folder);
        return folder;
    }

    /// <summary>Most packages bring their texts along. What they only name lies here, called after the licence or the package.</summary>
    public static Package Read(string folder)
    {
        var about = XDocument.Load(Directory.GetFiles(folder, "*.nuspec")[0]).Descendants().ToLookup(part => part.Name.LocalName);
        var id = about["id"].First().Value;
        var texts = Directory.GetFiles(folder).Where(file => Regex.IsMatch(Path.GetFileName(file), "licen[cs]e|notice", RegexOptions.IgnoreCase)).ToList();
        if (about["license"].FirstOrDefault(licence => licence.Attribute("type")?.Value == "expression") is { } named)
            texts.Add($"tools/licences/{named.Value}.txt");
        var own = $"tools/licences/{id}.txt";
        // A package that names but an address has to have one.
        if (texts.Count == 0 || File.Exists(own))
            texts.Add(own);
        var owner = about["copyright"].Concat(about["authors"]).First().Value;
        return new Package($"{id} {about["version"].First().Value}, {owner}", [.. texts.Select(File.ReadAllText)]);
    }
}
