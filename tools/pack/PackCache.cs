using System.Text;
using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>
/// Keeps what drawings and scores became, by the hash of their source, so that each is made once on a machine, whichever
/// checkout or build asks for it.
/// </summary>
public sealed class PackCache(string folder)
{
    public static PackCache OfUser { get; } = new(Path.Combine(AppFolders.Standard, "PackCache"));

    internal BundleEntry? Get(AssetFile file, Func<AssetFile, BundleEntry?> make)
    {
        var key = KeyOf(file);
        var path = Path.Combine(folder, key.ToString());
        if (Read(path) is { } kept)
            return kept;
        var entry = make(file);
        // Saved meanwhile, the file has become something else.
        if (entry != null && key.Equals(KeyOf(file)))
            Keep(path, entry);
        return entry;
    }

    private static BundleHash KeyOf(AssetFile file) =>
        BundleHash.Of([.. Encoding.UTF8.GetBytes($"{FolderStamp.PackerVersion} {file.Path}\n"), .. file.ReadBytes()]);

    private static BundleEntry? Read(string path)
    {
        try
        {
            return File.Exists(path) ? BundleFormat.Read(File.ReadAllBytes(path)).Entries[0] : null;
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            return null;
        }
    }

    private static void Keep(string path, BundleEntry entry)
    {
        try
        {
            WholeFile.Write(path, BundleFormat.Write(new(false, [entry])));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Without a place to keep it, packing only takes longer.
        }
    }
}
