using System.Buffers.Binary;
using K4os.Compression.LZ4;

namespace Norv.Network.Protocols;

/// <summary>
/// The length of the data, the length of what is stored, then one LZ4 block, or the data as they are when packing
/// would not make them shorter.
/// </summary>
internal static class Lz4Container
{
    private const int HeaderSize = 2 * sizeof(int);

    /// <summary>No LZ4 block can stand for more than this many times its own length.</summary>
    private const int HighestRatio = 255;

    /// <summary>Leaves the given number of bytes free in front of the container.</summary>
    public static byte[] Wrap(ReadOnlySpan<byte> data, int reserved = 0)
    {
        var container = new byte[reserved + HeaderSize + data.Length];
        var stored = container.AsSpan(reserved + HeaderSize);
        var length = LZ4Codec.Encode(data, stored);
        if (length <= 0 || length >= data.Length)
        {
            data.CopyTo(stored);
            length = data.Length;
        }
        BinaryPrimitives.WriteInt32LittleEndian(container.AsSpan(reserved), data.Length);
        BinaryPrimitives.WriteInt32LittleEndian(container.AsSpan(reserved + sizeof(int)), length);
        Array.Resize(ref container, reserved + HeaderSize + length);
        return container;
    }

    /// <summary>Data that were stored as they are come back as a part of the container.</summary>
    public static ArraySegment<byte> Unwrap(ArraySegment<byte> container, long sizeLimit)
    {
        if (container.Count < HeaderSize)
            throw new ArgumentException("inputBuffer size is invalid");
        var length = BinaryPrimitives.ReadInt32LittleEndian(container);
        var storedLength = BinaryPrimitives.ReadInt32LittleEndian(container.AsSpan(sizeof(int)));
        if (length < 0 || storedLength < 0 || storedLength > container.Count - HeaderSize)
            throw new ArgumentException("inputBuffer size is invalid or has been corrupted");
        var stored = container.Slice(HeaderSize, storedLength);
        if (storedLength >= length)
            return stored;
        if (length > sizeLimit || length > (long)storedLength * HighestRatio)
            throw new ArgumentException($"{storedLength} bytes claim to hold {length}, which is too much.");
        var data = new byte[length];
        if (LZ4Codec.Decode(stored, data) != length)
            throw new ArgumentException("inputBuffer holds a damaged LZ4 block");
        return data;
    }
}
