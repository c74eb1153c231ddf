/*
 * Hashes bytes and texts, turns bytes into hexadecimal and back, and derives cipher keys from a
 * pass phrase. Texts are hashed as UTF-8. Hexadecimal is written in capitals and read in either
 * case.
 */
using System.Security.Cryptography;
using System.Text;

namespace Norv.Utilities;

/// <summary>Small stateless operations that many parts share.</summary>
public static partial class Utility
{
    public static byte[] SHA256Hash(byte[] bytes) => SHA256.HashData(bytes);

    public static byte[] MD5Hash(byte[] bytes) => MD5.HashData(bytes);

    public static string CalcMD5String(string text) => CalcMD5String(Encoding.UTF8.GetBytes(text));

    public static string CalcMD5String(byte[] bytes) => Convert.ToHexString(MD5Hash(bytes));

    public static string ToHexString(byte[] bytes) => Convert.ToHexString(bytes);

    /// <summary>Always two characters for each asked byte; those beyond the array's end hold the character 0.</summary>
    public static string ToHexString(byte[] bytes, int beginIndex, int length)
    {
        // Starting at the array's end at most keeps a start beyond it from throwing. With 3 bytes,
        // a start of 2 and a length of 4, one byte gives two digits and six characters 0 follow.
        var available = bytes.AsSpan(Math.Min(beginIndex, bytes.Length));
        return Convert.ToHexString(available[..Math.Min(length, available.Length)]).PadRight(2 * length, '\0');
    }

    public static byte[] HexStringToByteArray(string text)
    {
        if (text.Length % 2 != 0)
            throw new ArgumentException("Input must have even number of characters");
        var bytes = new byte[text.Length / 2];
        // The first digit of each pair is the high half: "1F" gives 1 * 16 + 15 = 31. An empty
        // text gives an empty array.
        for (var i = 0; i < bytes.Length; i++)
            bytes[i] = (byte)((ParseNybble(text[2 * i]) << 4) | ParseNybble(text[(2 * i) + 1]));
        return bytes;
    }

    public static int ParseNybble(char digit) =>
        char.IsAsciiHexDigit(digit) ? Convert.ToInt32(digit.ToString(), 16) : throw new ArgumentException($"Invalid nybble: {digit}");

    /// <summary>Makes a key and an initialisation vector of the cipher's sizes from a pass phrase.</summary>
    public static void Secret2KV(SymmetricAlgorithm algorithm, string secret, out byte[] key, out byte[] iv)
    {
        var hash = SHA256Hash(Encoding.UTF8.GetBytes(secret));
        // 44 Base64 characters and the 32 hash bytes make 76 bytes, which key and vector must fit
        // into together. A 32-byte key takes the first 32 characters; a 16-byte vector takes the
        // other 12 and 4 hash bytes. Another layout would give other keys for the same phrase.
        byte[] material = [.. Encoding.ASCII.GetBytes(Convert.ToBase64String(hash)), .. hash];
        var keyLength = algorithm.KeySize / 8;
        key = material[..keyLength];
        iv = material[keyLength..(keyLength + (algorithm.BlockSize / 8))];
    }
}
