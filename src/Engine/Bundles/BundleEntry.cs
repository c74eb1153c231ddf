namespace Vyr.Engine;

/// <summary>One file of a bundle.</summary>
/// <param name="Path">Below the content root, with its extension.</param>
/// <param name="Size">The length of what the block holds.</param>
/// <param name="Block">
/// Gives the bytes as stored: packed, but for what is small or has a compression of its own.
/// </param>
internal sealed record BundleEntry(string Path, int Size, Func<ReadOnlyMemory<byte>> Block)
{
    public byte[] Unpack() => Compression.Unpack(Block().Span, Size);
}
