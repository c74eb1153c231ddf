using System.Text;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>The files that make one bundle.</summary>
internal sealed class BundlePlan
{
    private const string Root = "bundles/";

    // The scenes that the program can begin with are part of it.
    private static readonly string[] ProgramFolders = ["resources/", "scene/"];

    private readonly Lazy<string> _sourceKey;

    private BundlePlan(string name, IEnumerable<AssetFile> files)
    {
        Name = name;
        Files = [.. files];
        _sourceKey = new Lazy<string>(() => KeyOf(Files));
    }

    public string Name { get; }

    public IReadOnlyList<AssetFile> Files { get; }

    /// <summary>Changes with anything that the bundle is made from.</summary>
    public string SourceKey => _sourceKey.Value;

    /// <summary>
    /// One bundle for each folder that holds files, with all below it: what belongs to one figure comes and goes together.
    /// </summary>
    public static IReadOnlyList<BundlePlan> Make(ContentFolder content)
    {
        var files = content.Files.Where(file => file is not AtlasFile).ToArray();
        var folders = files.Select(file => AssetPath.FolderOf(file.Key)).ToHashSet();
        return [.. files.Select(file => (File: file, Name: NameOf(file))).Where(entry => entry.Name != null)
            .GroupBy(entry => entry.Name!, entry => entry.File)
            .OrderBy(group => group.Key, StringComparer.Ordinal)
            .Select(group => new BundlePlan(group.Key, group))];

        string? NameOf(AssetFile file)
        {
            if (ProgramFolders.Any(folder => file.Key.StartsWith(folder, StringComparison.Ordinal)))
                return PackedFolder.Resources;
            for (var end = Root.Length; file.Key.StartsWith(Root, StringComparison.Ordinal) && end > 0; end = file.Key.IndexOf('/', end + 1))
            {
                if (folders.Contains(file.Key[..end]))
                    return BundleName.Of("Assets/" + file.Key[..end]);
            }

            return null;
        }
    }

    private static string KeyOf(IEnumerable<AssetFile> files)
    {
        var text = new StringBuilder(FolderStamp.PackerVersion);
        foreach (var file in files)
            text.Append('\n').Append(file.Path).Append(' ').Append(BundleHash.Of(file.ReadBytes()));
        return BundleHash.Of(Encoding.UTF8.GetBytes(text.ToString())).ToString();
    }
}
