namespace Vyr.Engine;

/// <summary>One file of a bundle.</summary>
/// <param name="Path">Below the content root, with its extension.</param>
/// <param name="Block">Gives the bytes as stored.</param>
internal sealed record BundleEntry(string Path, Func<BundleBlock> Block)
{
    public byte[] Unpack()
    {
        var block = Block();
        return Compression.Unpack(block.Bytes.Span, block.Size);
    }
}
