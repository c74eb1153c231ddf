/*
 * Stores a sprite as a 40-byte head (two ints, eight floats) followed by its pixels as one block
 * from Compression. Write and Read must keep the same field order, since nothing in the bytes
 * names a field. Read takes the head at once, while the pixels wait in a callback until Picture
 * asks for them.
 */
using System.Numerics;

namespace Vyr.Engine;

/// <summary>Sprites as bundles hold them: ready to be drawn, their pixels unpacked only while they are needed.</summary>
internal static class PackedSprite
{
    public const string Extension = ".sprite";

    // Width and height in pixels; size, border and pivot.
    private const int HeadSize = 2 * sizeof(int) + 8 * sizeof(float);
    /// <summary>
    /// Keeps width * height * 4 within an int: 8192 x 8192 gives 268,435,456 bytes.
    /// </summary>
    private const int LongestSide = 8192;

    public static byte[] Write(Sprite sprite)
    {
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(sprite.Picture.Width);
        writer.Write(sprite.Picture.Height);
        foreach (var number in (float[])[
            sprite.Size.X, sprite.Size.Y,
            sprite.Border.X, sprite.Border.Y, sprite.Border.Z, sprite.Border.W,
            sprite.Pivot.X, sprite.Pivot.Y])
            writer.Write(number);
        writer.Write(Compression.Pack(sprite.Picture.Pixels));
        return stream.ToArray();
    }

    public static Sprite Read(AssetFile file)
    {
        var bytes = file.ReadBytes();
        using var reader = new BinaryReader(new MemoryStream(bytes));
        var (width, height) = (reader.ReadInt32(), reader.ReadInt32());
        if (width is < 1 or > LongestSide || height is < 1 or > LongestSide)
            throw new InvalidDataException($"A picture of {width} x {height} pixels is damaged.");
        // The callback holds the file's bytes, so pixels that Picture has let go can be unpacked
        // again.
        var picture = new Picture(width, height, () => Compression.Unpack(bytes.AsSpan(HeadSize), width * height * 4));
        // The initializers run in written order, each moving the reader on, so reordering them
        // would mix up the values.
        return new Sprite(file.Name, picture, new Rect(0, 0, width, height))
        {
            Size = new Vector2(reader.ReadSingle(), reader.ReadSingle()),
            Border = new Vector4(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()),
            Pivot = new Vector2(reader.ReadSingle(), reader.ReadSingle()),
        };
    }
}
