/*
 * Checks separate helpers for hexadecimal text, key derivation, rates, readable sizes, text width,
 * file names and time-based identifiers. The tests share no state, and most of their cases sit at
 * an edge such as overflow, a missing byte or a letter wider than the limit.
 */
using System.Security.Cryptography;
using Norv.Utilities;

namespace Norv.Tests.Utilities;

public class UtilityTests
{
    [Fact]
    public void HexadecimalTextGoesBothWays()
    {
        Assert.Equal("D41D8CD98F00B204E9800998ECF8427E", Utility.CalcMD5String(""));
        // From offset 2 only one byte is left, but the length of 3 still gives six characters; the
        // four without a byte stay \0.
        Assert.Equal("03\0\0\0\0", Utility.ToHexString([1, 2, 3], 2, 3));
        Assert.Equal("\0\0", Utility.ToHexString([1, 2, 3], 4, 1));
        Assert.Equal([10, 255], Utility.HexStringToByteArray("0aFf"));
        Assert.Equal("Invalid nybble: g", Assert.Throws<ArgumentException>(() => Utility.HexStringToByteArray("0g")).Message);
        // An odd number of digits can't form whole bytes.
        Assert.Throws<ArgumentException>(() => Utility.HexStringToByteArray("0"));
    }

    [Fact]
    public void APassPhraseGivesKeyAndVector()
    {
        using var cipher = Aes.Create();
        var hash = SHA256.HashData("secret"u8);

        Utility.Secret2KV(cipher, "secret", out var key, out var iv);

        // The 32 bytes of the hash make 44 Base64 letters. The first 32 are the key; the other 12
        // and the first 4 bytes of the hash make up the 16 of the vector.
        var text = Convert.ToBase64String(hash).Select(letter => (byte)letter).ToArray();
        Assert.Equal(text[..32], key);
        Assert.Equal([.. text[32..], .. hash[..4]], iv);
    }

    /// <summary>
    /// The product is cut towards zero: -7 * 500 / 1000 is -3, not -4. The last two products exceed
    /// an int before the division, so they need a wider type.
    /// </summary>
    [Theory]
    [InlineData(1000, 1500, 1500)]
    [InlineData(-7, 500, -3)]
    [InlineData(2_000_000_000, 500, 1_000_000_000)]
    [InlineData(500_000, 5000, 2_500_000)]
    public void RatesAreSharesOfAThousand(int value, int rate, int share) => Assert.Equal(share, value.Rate(rate));

    [Fact]
    public void ClampingToShortsNarrowsFirst() => Assert.Equal(100, 70000.ClampShort(0, 100));

    /// <summary>
    /// The first form drops a decimal of zero, and the second keeps it so that the width stays
    /// steady. The smallest long has no positive counterpart, so taking its absolute value as a
    /// long would fail.
    /// </summary>
    [Theory]
    [InlineData(0, "0 B", "0.0 B")]
    [InlineData(1023, "1023 B", "1023.0 B")]
    [InlineData(1536, "1.5 KB", "1.5 KB")]
    [InlineData(-1048576, "-1 MB", "-1.0 MB")]
    [InlineData(long.MinValue, "-8 EB", "-8.0 EB")]
    public void DataSizesAreReadable(long count, string text, string steadyText)
    {
        Assert.Equal(text, Utility.ToHumanReadableDataSize(count));
        Assert.Equal(steadyText, ProjectUtilities.Utility.ToHumanReadableDataSize(count));
    }

    /// <summary>
    /// Characters such as 文 and the emoji count as two. One wider than the limit still gets a piece
    /// of its own, after an empty one if it comes first. The emoji is two chars in a string and
    /// must not be cut between them.
    /// </summary>
    [Theory]
    [InlineData("abcde", 2, "ab|cd|e")]
    [InlineData("a文b", 2, "a|文|b")]
    [InlineData("文", 1, "|文")]
    [InlineData("a😀b", 2, "a|😀|b")]
    [InlineData("", 3, "")]
    public void TextsAreCutByWidth(string text, int width, string pieces) =>
        Assert.Equal(pieces, string.Join('|', text.SeparateStringByWidth(width)));

    /// <summary>
    /// The two slashes give one underscore, and the closing '/..' leaves one as well.
    /// </summary>
    [Fact]
    public void FileNamesLoseWhatAFileSystemRefuses() => Assert.Equal("a_b_", Utility.MakeValidFileName("a//b/.."));

    [Fact]
    public void OnlyTimeBasedIdentifiersHoldATime()
    {
        // The 1 that leads the third block marks the version, and the first three blocks hold the
        // time. Guid.NewGuid gives random identifiers, which have none.
        var timeBased = new Guid("13814000-1dd2-11b2-8000-000000000000");

        Assert.Equal(GuidVersion.TimeBased, timeBased.GetUuidVersion());
        Assert.Equal(new DateTime(1970, 1, 1), timeBased.GetUtcDateTime());
        Assert.False(Guid.NewGuid().TryGetDateTime(out _));
        Assert.Throws<FormatException>(() => Guid.NewGuid().GetDateTime());
    }
}
