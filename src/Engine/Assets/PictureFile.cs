/*
 * Turns encoded pictures into raw pixels and back through Skia. Both ways use four bytes a pixel,
 * in the order red, green, blue, alpha, with colours not multiplied by alpha, so Decode and Encode
 * must agree on that layout.
 */
using SkiaSharp;

namespace Vyr.Engine;

/// <summary>Pictures in the usual formats.</summary>
internal static class PictureFile
{
    /// <summary>
    /// In lower case and with the dot, as AssetFile.Extension is when readers are looked up by it.
    /// </summary>
    public static readonly string[] Extensions = [".png", ".jpg", ".jpeg", ".webp"];

    // Far above any picture of the game; a damaged header must not ask for all memory.
    public const int LongestSide = 8192;

    public static Sprite ReadSprite(AssetFile file)
    {
        // AssetReaders.Read catches the exception and logs it with the file's path.
        var picture = Decode(file.ReadBytes()) ?? throw new InvalidDataException("It is no picture.");
        return new Sprite(file.Name, picture, new Rect(0, 0, picture.Width, picture.Height));
    }

    /// <summary>The pixels of an encoded picture, or nothing if the bytes are none.</summary>
    public static Picture? Decode(byte[] bytes)
    {
        using var data = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(data);
        // The codec knows the size from the header, so this comes before the pixels are allocated.
        // At the limit they take 8192 * 8192 * 4 bytes, or 256 MiB.
        if (codec == null || codec.Info.Width > LongestSide || codec.Info.Height > LongestSide)
            return null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = new byte[info.BytesSize];
        unsafe
        {
            fixed (byte* target = pixels)
            {
                // Anything short of full success counts as no picture, so a file that breaks off
                // halfway is refused too.
                if (codec.GetPixels(info, (nint)target) != SKCodecResult.Success)
                    return null;
            }
        }

        return new Picture(info.Width, info.Height, pixels);
    }

    /// <summary>
    /// Lossless, unlike EncodeWebp, whose pixels may differ slightly when read again.
    /// </summary>
    public static byte[] EncodePng(Picture picture) => Encode(picture, map => map.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.AllFilters, 6)));

    public static byte[] EncodeWebp(Picture picture) => Encode(picture, map => map.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 85)));

    private static byte[] Encode(Picture picture, Func<SKPixmap, SKData?> encode)
    {
        var info = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        unsafe
        {
            fixed (byte* pixels = picture.Pixels)
            {
                // The map points into the picture's own array without copying, so encoding has to
                // end while the array is pinned.
                using var map = new SKPixmap(info, (nint)pixels);
                using var file = encode(map);
                return file?.ToArray() ?? throw new InvalidOperationException("The picture can't be written.");
            }
        }
    }
}
