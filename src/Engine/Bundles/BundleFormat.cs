using System.Text;
using Microsoft.Win32.SafeHandles;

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
        ReadHead(new MemoryStream(bytes), place => new BundleBlock(place.Size, bytes.AsMemory((int)place.Start, place.Length)));

    /// <summary>
    /// Reads the head of a bundle file. Its blocks are read when they are asked for: from the new file, if it has been
    /// replaced by then, as a build does beside the running game.
    /// </summary>
    public static Content Open(string path)
    {
        using var file = File.OpenRead(path);
        var version = VersionOf(file.SafeFileHandle);
        return ReadHead(file, place =>
        {
            // Even if it is replaced right now, an open file stays what it is.
            using var handle = File.OpenHandle(path);
            if (VersionOf(handle) != version)
                return Open(path).Entries.FirstOrDefault(entry => entry.Path == place.Path)?.Block() ?? throw new InvalidDataException("The new bundle lacks it.");
            var block = new byte[place.Length];
            return RandomAccess.Read(handle, block, place.Start) == place.Length ? new BundleBlock(place.Size, block)
                : throw new InvalidDataException("The bundle breaks off.");
        });
    }

    private static (DateTime Written, long Length) VersionOf(SafeFileHandle file) => (File.GetLastWriteTimeUtc(file), RandomAccess.GetLength(file));

    private static Content ReadHead(Stream stream, Func<Place, BundleBlock> readBlock)
    {
        using var reader = new BinaryReader(stream, Encoding.UTF8);
        try
        {
            if (reader.ReadUInt32() != Mark || reader.ReadByte() != Version)
                throw new InvalidDataException("This is no bundle.");
            var holdsScenes = reader.ReadBoolean();
            var heads = new (string Path, int Size, int Length)[Check(reader.ReadInt32(), stream.Length)];
            for (var i = 0; i < heads.Length; i++)
                heads[i] = (reader.ReadString(), Check(reader.ReadInt32(), LargestEntry), Check(reader.ReadInt32(), stream.Length));
            var next = stream.Position;
            var entries = new List<BundleEntry>(heads.Length);
            foreach (var (path, size, length) in heads)
            {
                var place = new Place(path, size, next, length);
                next += Check(length, stream.Length - next);
                entries.Add(new BundleEntry(path, () => readBlock(place)));
            }

            return new Content(holdsScenes, entries);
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
