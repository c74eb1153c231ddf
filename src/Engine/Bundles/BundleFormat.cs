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
            writer.Write(entry.Size);
            writer.Write(block.Length);
        }

        foreach (var block in blocks)
            writer.Write(block.Span);
        return stream.ToArray();
    }

    /// <summary>Reads a bundle in memory; raises <see cref="InvalidDataException"/> for anything else.</summary>
    public static Content Read(byte[] bytes) =>
        ReadHead(new MemoryStream(bytes), (start, length) => bytes.AsMemory((int)start, length));

    /// <summary>Reads the head of a bundle file. Its blocks are read when they are asked for.</summary>
    public static Content Open(string path)
    {
        using var file = File.OpenRead(path);
        return ReadHead(file, (start, length) =>
        {
            var block = new byte[length];
            using var handle = File.OpenHandle(path);
            return RandomAccess.Read(handle, block, start) == length ? block : throw new InvalidDataException("The bundle breaks off.");
        });
    }

    private static Content ReadHead(Stream stream, Func<long, int, ReadOnlyMemory<byte>> readBlock)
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
                var start = next;
                next += Check(length, stream.Length - start);
                entries.Add(new BundleEntry(path, size, () => readBlock(start, length)));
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
}
