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
    /// <summary>Raise it when other files are to be kept than before.</summary>
    private const string Version = "4";

    public static PackCache OfUser { get; } = new(Path.Combine(AppFolders.Standard, "PackCache"));

    /// <param name="make">Only what is packed without a complaint is kept: who looks at it again tells that again.</param>
    internal PackedFile Get(AssetFile file, Func<AssetFile, PackedFile> make)
    {
        var key = KeyOf(file);
        var path = Path.Combine(folder, key.ToString());
        if (Read(path) is { } kept)
            return new(kept, IsSound: true);
        var made = make(file);
        // Saved meanwhile, the file has become something else.
        if (made is { Entry: { } entry, IsSound: true } && key.Equals(KeyOf(file)))
            Keep(path, entry);
        return made;
    }

    private static BundleHash KeyOf(AssetFile file) =>
        BundleHash.Of([.. Encoding.UTF8.GetBytes($"{FolderStamp.PackerVersion}.{Version} {file.Path}\n"), .. file.ReadBytes()]);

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
