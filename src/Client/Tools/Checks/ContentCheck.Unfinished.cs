using Vyr.Engine;

namespace Vyr.Tools;

/// <remarks>Files that can be read, and have lost what they are for.</remarks>
public sealed partial class ContentCheck
{
    private IEnumerable<string> FindUnfinished() =>
        from file in content.Files
        let lack = file.Path.StartsWith("Resources/Word/", StringComparison.Ordinal) && string.IsNullOrWhiteSpace(file.ReadText()) ? "there is nothing in it."
            : file.Extension == ".score" && file.Path.Contains("/BGM/") && !file.ReadText().Split('\n').Any(line => line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries) is ["loop", ..])
                ? "without a line \"loop\", the music breaks off before it begins anew."
            : ""
        where lack != ""
        select $"{file}: {lack}";

    /// <summary>Of two pictures with one name, the game shows the same one everywhere.</summary>
    private IEnumerable<string> FindDoublePictures() =>
        from same in content.Files.GroupBy(file => file.Path, StringComparer.OrdinalIgnoreCase)
        where same.Skip(1).Any()
        select $"{same.Last().PlaceOf(1)}: there are two {same.Last().Name} in {AssetPath.FolderOf(same.Key)}, and only one of them is shown.";

    /// <summary>Letters of another encoding than the game's, for which players would see a question mark.</summary>
    private IEnumerable<string> FindOddLetters() =>
        from path in Directory.EnumerateFiles(content.Root, "*", SearchOption.AllDirectories)
        where Path.GetExtension(path) is ".xml" or ".part" or ".svg" or ".html" or ".json" or ".txt"
        let text = File.ReadAllText(path)
        let place = text.IndexOf('\uFFFD')
        where place >= 0
        select $"{Path.GetRelativePath(content.Root, path).Replace('\\', '/')}, line {1 + text.AsSpan(0, place).Count('\n')}: a letter can't be read. Save the file as UTF-8.";
}
