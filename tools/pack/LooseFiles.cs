using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>
/// What a server hands out or reads as plain files beside the bundles: the pictures of its news, which change from week to
/// week, the texts that players agree to, and the stages.
/// </summary>
internal static class LooseFiles
{
    private const string Pictures = "Texture/";

    private static readonly string[] Parents = ["Resources/Word/", "Bundles/StageInfoVyr/"];

    /// <param name="last">What was written the last time. Of that, nothing stays that the content has no longer.</param>
    /// <returns>The names of all, below the target.</returns>
    public static string[] Write(ContentFolder content, string target, IEnumerable<string> last)
    {
        (string Name, Func<byte[]> Read)[] files = [.. content.Files.Where(file => file is not AtlasFile).SelectMany(Find)];
        string[] names = [.. files.Select(file => file.Name)];
        // First, for where letter case doesn't count, the new file may have the old one's place.
        foreach (var gone in last.Except(names).Select(name => Path.Combine(target, name)).Where(File.Exists))
            File.Delete(gone);
        foreach (var (name, read) in files)
        {
            var (path, bytes) = (Path.Combine(target, name), read());
            if (!File.Exists(path) || !File.ReadAllBytes(path).AsSpan().SequenceEqual(bytes))
                WholeFile.Write(path, bytes);
        }

        return names;
    }

    private static IEnumerable<(string Name, Func<byte[]> Read)> Find(AssetFile file)
    {
        if (Array.Exists(Parents, parent => file.Path.StartsWith(parent, StringComparison.Ordinal)))
            yield return (file.Path[(file.Path.IndexOf('/') + 1)..], file.ReadBytes);
        else if (file.Path.StartsWith(Pictures, StringComparison.OrdinalIgnoreCase) && AssetReaders.Read(file, typeof(Sprite)) is Sprite sprite)
            yield return (AssetPath.WithoutExtension(file.Path) + ".png", sprite.Picture.ToPng);
    }
}
