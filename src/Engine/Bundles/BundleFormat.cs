using System.Text;

namespace Vyr.Engine;

/// <summary>
/// The bytes of a bundle: mark, version, flags and number of entries; then each entry's path, size and stored length;
/// then their blocks in the same order.
/// </summary>
internal static class BundleFormat
{
    private const uint Mark = 0x42525956;
    private const byte Version = 1;

    // Far above any asset; a damaged head must not ask for all memory.
    private const int LargestEntry = 1 << 28;

    public static byte[] Write(Content content)
    {
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        writer.Write(Mark);
        writer.Write(Version);
        writer.Write(content.HoldsScenes);
        writer.Write(content.Entries.Count);
        var blocks = content.Entries.Select(entry => entry.Block()).ToArray();
        foreach (var (entry, block) in content.Entries.Zip(blocks))
        {
            writer.Write(entry.Path);
            writer.Write(block.Size);
            writer.Write(block.Bytes.Length);
        }

        foreach (var block in blocks)
            writer.Write(block.Bytes.Span);
        return stream.ToArray();
    }

    /// <summary>Reads a bundle in memory; raises <see cref="InvalidDataException"/> for anything else.</summary>
    public static Content Read(byte[] bytes) =>
        MakeContent(new MemoryStream(bytes), place => new BundleBlock(place.Size, bytes.AsMemory((int)place.Start, place.Length)));

    /// <summary>
    /// Reads the head of a bundle file. Its blocks are read when they are asked for: from the new file, if it has been
    /// replaced by then, as a build does beside the running game.
    /// </summary>
    public static Content Open(string path)
    {
        using var file = File.OpenRead(path);
        var version = VersionOf(file);
        return MakeContent(file, place =>
        {
            // Replaced right now, an open file stays what it is.
            using var current = File.OpenRead(path);
            if (VersionOf(current) != version)
                place = ReadHead(current).Places.Find(other => other.Path == place.Path) ?? throw new InvalidDataException("The new bundle lacks it.");
            var block = new byte[place.Length];
            return RandomAccess.Read(current.SafeFileHandle, block, place.Start) == place.Length ? new BundleBlock(place.Size, block)
                : throw new InvalidDataException("The bundle breaks off.");
        });
    }

    private static (DateTime Written, long Length) VersionOf(FileStream file) => (File.GetLastWriteTimeUtc(file.SafeFileHandle), file.Length);

    private static Content MakeContent(Stream stream, Func<Place, BundleBlock> read)
    {
        var (holdsScenes, places) = ReadHead(stream);
        return new Content(holdsScenes, places.ConvertAll(place => new BundleEntry(place.Path, () => read(place))));
    }

    private static (bool HoldsScenes, List<Place> Places) ReadHead(Stream stream)
    {
        using var reader = new BinaryReader(stream, Encoding.UTF8, leaveOpen: true);
        try
        {
            if (reader.ReadUInt32() != Mark || reader.ReadByte() != Version)
                throw new InvalidDataException("This is no bundle.");
            var holdsScenes = reader.ReadBoolean();
            var heads = new (string Path, int Size, int Length)[Check(reader.ReadInt32(), stream.Length)];
            for (var i = 0; i < heads.Length; i++)
                heads[i] = (reader.ReadString(), Check(reader.ReadInt32(), LargestEntry), Check(reader.ReadInt32(), stream.Length));
            var next = stream.Position;
            var places = new List<Place>(heads.Length);
            foreach (var (path, size, length) in heads)
            {
                places.Add(new Place(path, size, next, length));
                next += Check(length, stream.Length - next);
            }

            return (holdsScenes, places);
        }
        catch (EndOfStreamException)
        {
            throw new InvalidDataException("The bundle breaks off.");
        }
    }

    private static int Check(int value, long most) =>
        value >= 0 && value <= most ? value : throw new InvalidDataException("The bundle is damaged.");

    public sealed record Content(bool HoldsScenes, IReadOnlyList<BundleEntry> Entries);

    /// <summary>Where a file's block lies in the bundle.</summary>
    private sealed record Place(string Path, int Size, long Start, int Length);
}
