/*
 * Identifies content by the first 16 bytes of its SHA-256 digest, read as a big-endian number, so
 * that the text form shows the digest's own first 32 digits. TryParse reads back what ToString
 * writes, which BundleCache relies on for its file names.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.Security.Cryptography;

namespace Vyr.Engine;

/// <summary>What tells one content of a bundle from another, in 128 bits. All zero stands for none.</summary>
public readonly record struct BundleHash(UInt128 Value)
{
    public bool IsValid => Value != 0;

    public static BundleHash Of(ReadOnlySpan<byte> bytes) => FromDigest(SHA256.HashData(bytes));

    public static BundleHash OfFile(string path)
    {
        using var file = File.OpenRead(path);
        return FromDigest(SHA256.HashData(file));
    }

    public static bool TryParse(string text, out BundleHash hash)
    {
        // Text that can't be parsed leaves 0, and so an invalid hash.
        var isHash = UInt128.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value);
        hash = new BundleHash(value);
        return isHash;
    }

    /// <summary>32 hexadecimal digits.</summary>
    public override string ToString() => Value.ToString("x32", CultureInfo.InvariantCulture);

    private static BundleHash FromDigest(byte[] digest) => new(BinaryPrimitives.ReadUInt128BigEndian(digest));
}
