namespace Norv.Compression;

/// <summary>
/// What the chunk streams share. A chunk is its flags, its unpacked length, its packed length when it is packed,
/// and its data; the lengths are base-128 numbers.
/// </summary>
internal static class Lz4Chunk
{
    /// <summary>Unpacked bytes of a full chunk, and the most that a reader believes.</summary>
    public const int MaxLength = 1024 * 1024;

    public const ulong Compressed = 1;

    /// <summary>Flags from here on ask for extra passes.</summary>
    public const ulong Passes = 4;
}
