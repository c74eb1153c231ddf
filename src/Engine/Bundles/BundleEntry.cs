namespace Vyr.Engine;

/// <summary>One file of a bundle.</summary>
/// <param name="Path">Below the content root, with its extension.</param>
/// <param name="Data">As stored: compressed, but for what is small or has a compression of its own.</param>
/// <param name="Size">The length of what <paramref name="Data"/> holds.</param>
internal sealed record BundleEntry(string Path, ReadOnlyMemory<byte> Data, int Size)
{
    public byte[] Unpack() => Compression.Unpack(Data.Span, Size);
}
