using System.Text;

namespace Vyr.Engine;

/// <summary>
/// The bytes of a bundle: mark, version, flags and number of entries; then each entry's path, size and stored length;
/// then their data in the same order.
/// </summary>
internal static class BundleFormat
{
    private const uint Mark = 0x42525956;
    private const byte Version = 1;

    // Far above any asset; a damaged header must not ask for all memory.
    private const int LargestEntry = 1 << 28;

    public static byte[] Write(Content content)
    {
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        writer.Write(Mark);
        writer.Write(Version);
        writer.Write(content.HoldsScenes);
        writer.Write(content.Entries.Count);
        foreach (var entry in content.Entries)
        {
            writer.Write(entry.Path);
            writer.Write(entry.Size);
            writer.Write(entry.Data.Length);
        }

        foreach (var entry in content.Entries)
            writer.Write(entry.Data.Span);
        return stream.ToArray();
    }

    public static Content Read(byte[] bytes)
    {
        var stream = new MemoryStream(bytes);
        using var reader = new BinaryReader(stream, Encoding.UTF8);
        try
        {
            if (reader.ReadUInt32() != Mark || reader.ReadByte() != Version)
                throw new InvalidDataException("This is no bundle.");
            var holdsScenes = reader.ReadBoolean();
            var heads = new (string Path, int Size, int Length)[Check(reader.ReadInt32(), bytes.Length)];
            for (var i = 0; i < heads.Length; i++)
                heads[i] = (reader.ReadString(), Check(reader.ReadInt32(), LargestEntry), Check(reader.ReadInt32(), bytes.Length));
            var start = (int)stream.Position;
            var entries = new List<BundleEntry>(heads.Length);
            foreach (var (path, size, length) in heads)
            {
                entries.Add(new BundleEntry(path, bytes.AsMemory(start, Check(length, bytes.Length - start)), size));
                start += length;
            }

            return new Content(holdsScenes, entries);
        }
        catch (EndOfStreamException)
        {
            throw new InvalidDataException("The bundle breaks off.");
        }
    }

    private static int Check(int value, int most) =>
        value >= 0 && value <= most ? value : throw new InvalidDataException("The bundle is damaged.");

    public sealed record Content(bool HoldsScenes, IReadOnlyList<BundleEntry> Entries);
}
