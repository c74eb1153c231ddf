using System.Text;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>Sums up names, sizes and times of a folder's files, and the code that packs them. Far quicker than reading them.</summary>
internal static class FolderStamp
{
    /// <summary>Raise it when the same content becomes other bytes: players get everything anew.</summary>
    public const string PackerVersion = "2";

    public static string Of(string folder)
    {
        var files = new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories)
            .Select(file => $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}")
            .Order(StringComparer.Ordinal);
        return BundleHash.Of(Encoding.UTF8.GetBytes(string.Join('\n', files.Prepend($"{PackerVersion} {GameData.Form}")))).ToString();
    }
}
