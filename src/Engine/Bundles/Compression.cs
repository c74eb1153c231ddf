using K4os.Compression.LZ4;

namespace Vyr.Engine;

/// <summary>Blocks that take long to pack and next to no time to unpack.</summary>
internal static class Compression
{
    /// <summary>The packed block, or the bytes themselves where packing gains nothing.</summary>
    public static byte[] Pack(byte[] bytes)
    {
        var packed = new byte[LZ4Codec.MaximumOutputSize(bytes.Length)];
        var size = LZ4Codec.Encode(bytes, packed, LZ4Level.L09_HC);
        return size > 0 && size < bytes.Length ? packed[..size] : bytes;
    }

    /// <param name="size">The length before packing. A block of just this length was never packed.</param>
    public static byte[] Unpack(ReadOnlySpan<byte> block, int size)
    {
        if (block.Length == size)
            return block.ToArray();
        var bytes = new byte[size];
        return LZ4Codec.Decode(block, bytes) == size ? bytes : throw new InvalidDataException("A packed block is damaged.");
    }
}
