namespace Vyr.Engine;

/// <summary>A file as a bundle stores it: packed, but for what is small or has a compression of its own.</summary>
/// <param name="Size">The length of what the block holds.</param>
internal readonly record struct BundleBlock(int Size, ReadOnlyMemory<byte> Bytes);
