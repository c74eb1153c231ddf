using System.Diagnostics.CodeAnalysis;

namespace Vyr.Engine;

/// <summary>
/// Names of assets: the path below the content root, with "/" between the parts. Letter case does not count, and neither
/// does a leading "Assets/", which stands for the root itself.
/// </summary>
public static class AssetPath
{
    private const string RootName = "assets/";

    /// <summary>
    /// Brings a name to its one form: lower case, without "Assets/" and outer slashes. Refuses what is empty, rooted,
    /// holds a drive letter or leaves the content root, since names come from downloaded tables and scripts too.
    /// </summary>
    public static bool TryNormalize([NotNullWhen(true)] string? path, [NotNullWhen(true)] out string? key)
    {
        key = null;
        if (string.IsNullOrWhiteSpace(path))
            return false;
        var text = path.Replace('\\', '/').ToLowerInvariant();
        if (text[0] == '/' || text.Contains(':') || text.Any(char.IsControl))
            return false;
        var parts = text.Split('/', StringSplitOptions.RemoveEmptyEntries);
        // Some systems drop dots and blanks at the end of a name, so ".. " is as good as "..".
        if (parts.Any(part => part.TrimEnd(' ', '.').Length == 0))
            return false;
        text = string.Join('/', parts);
        key = text.StartsWith(RootName, StringComparison.Ordinal) ? text[RootName.Length..] : text;
        return key.Length > 0;
    }

    /// <summary>The name without the extension of its last part.</summary>
    public static string WithoutExtension(string key)
    {
        var dot = key.LastIndexOf('.');
        return dot > key.LastIndexOf('/') + 1 ? key[..dot] : key;
    }

    public static string FolderOf(string key) => key[..Math.Max(0, key.LastIndexOf('/'))];

    public static string NameOf(string key) => key[(key.LastIndexOf('/') + 1)..];
}
