namespace Norv.Network.Protocols;

/// <summary>The length in front of a frame: little-endian, as wide as the given bytes.</summary>
internal static class FramePrefix
{
    public static void Write(Span<byte> prefix, long length)
    {
        for (var i = 0; i < prefix.Length; i++)
            prefix[i] = (byte)(length >> (8 * i));
    }

    /// <summary>A length beyond the signed range reads as the largest one.</summary>
    public static long Read(ReadOnlySpan<byte> prefix)
    {
        var length = 0UL;
        for (var i = 0; i < prefix.Length; i++)
            length |= (ulong)prefix[i] << (8 * i);
        return (long)Math.Min(length, long.MaxValue);
    }
}
