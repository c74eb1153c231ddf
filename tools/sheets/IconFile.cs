using Vyr.Engine;

namespace Vyr.Tools.Sheets;

/// <summary>The picture that a program has in the folders of Windows: a file with one drawing for each usual size.</summary>
internal static class IconFile
{
    public const string Extension = ".ico";

    private const int HeadLength = 6, EntryLength = 16;

    private static readonly int[] Sides = [16, 24, 32, 48, 64, 128, 256];

    /// <param name="picture">The name of a square one.</param>
    public static byte[] Draw(string content, string picture)
    {
        var drawings = Array.ConvertAll(Sides, side => Draw(content, picture, side));
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write((short)0);
        writer.Write((short)1);
        writer.Write((short)Sides.Length);
        var start = HeadLength + EntryLength * Sides.Length;
        foreach (var (side, drawing) in Sides.Zip(drawings))
        {
            // Width and height, where 0 stands for 256; no palette; one layer of 32 bits.
            writer.Write((byte)side);
            writer.Write((byte)side);
            writer.Write((short)0);
            writer.Write((short)1);
            writer.Write((short)32);
            writer.Write(drawing.Length);
            writer.Write(start);
            start += drawing.Length;
        }

        foreach (var drawing in drawings)
            writer.Write(drawing);
        return file.ToArray();
    }

    private static byte[] Draw(string content, string picture, int side)
    {
        var size = Asset.Load<Sprite>(picture)!.Size.X;
        var source = new ContentFolder(content) { Quality = side / size };
        Asset.AddSource(source);
        var drawing = Asset.Load<Sprite>(picture)!.Picture.ToPng();
        Asset.RemoveSource(source);
        return drawing;
    }
}
