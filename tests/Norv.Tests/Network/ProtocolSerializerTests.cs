/*
 * Checks how messages become frames and come back: a length prefix, then a payload whose form
 * depends on the compression and secret options. The other tests set the prefix width against the
 * payload limit and feed in false lengths, deep nesting and a cycle, which must end in ordinary
 * exceptions. Frames.Around gives hostile data a sound prefix and container, so that the object
 * data alone is at fault.
 */
using Norv.Network.Protocols;
using Norv.Serialization;

namespace Norv.Tests.Network;

public class ProtocolSerializerTests
{
    /// <summary>
    /// These four bytes in place of a type code mark a null, and no content follows them.
    /// </summary>
    private static readonly byte[] None = [0xFF, 0xFF, 0xFF, 0xFF];

    [Fact]
    public void TheDumpMasksSecrets()
    {
        var text = new Letter { Number = 7, Password = "swordfish" }.ToString();

        Assert.Equal(
            "\"Norv.Tests.Network.Letter\":\"{\"$Type\":\"Norv.Tests.Network.Letter\","
            + "\"Number\":{\"$Type\":\"System.UInt32\",\"$Value\":7},\"Password\":\"***\",\"Enclosed\":null}\"",
            text);
    }

    [Theory]
    [InlineData(true, null)]
    [InlineData(false, null)]
    [InlineData(true, "pass phrase")]
    public void BothEndsMustAgreeOnTheOptions(bool compressed, string? secret)
    {
        var serializer = new ProtocolSerializer(new ProtocolSerializerOptions(new ObjectSerializerOptions())
        {
            LZ4Compression = compressed,
            SerializeSecret = secret,
        });
        var letter = new Letter { Number = 3, Password = new string('a', 500) };

        var frame = serializer.SerializePrefixLength(letter);

        // Five hundred equal letters shrink to a frame below 500 bytes when compressed;
        // uncompressed, the text alone takes 500.
        Assert.Equal(compressed, frame.Length < 500);
        Assert.Equal(letter.Password, Assert.IsType<Letter>(serializer.DeserializePrefixLength(frame)).Password);
        Assert.Equal(letter.Number, Assert.IsType<Letter>(serializer.DeserializePayloadOnly(serializer.SerializePayloadOnly(letter))).Number);
    }

    [Theory]
    [InlineData(1, 255)]
    [InlineData(2, 65535)]
    [InlineData(4, 4294967295)]
    [InlineData(8, long.MaxValue)]
    public void ThePrefixLimitsThePayload(byte width, long limit)
    {
        // A prefix of n bytes can state lengths up to 256^n - 1, so two bytes give 65535; with
        // eight, the limit is the largest long.
        var options = new ProtocolSerializerOptions(new ObjectSerializerOptions()) { LZ4Compression = false, LenghtByteCount = width };

        Assert.Equal(limit, options.MaxPayloadByteCount);
        var serializer = new ProtocolSerializer(options);
        // Only the one-byte limit is cheap to exceed, as 256 letters are already past 255. The
        // wider prefixes are checked for adding exactly their width to the payload.
        if (width == 1)
            Assert.Throws<ArgumentException>(() => serializer.SerializePrefixLength(new Letter { Password = new string('a', 256) }));
        else
            Assert.Equal(width + serializer.SerializePayloadOnly(new Letter()).Length, serializer.SerializePrefixLength(new Letter()).Length);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(9)]
    public void ThePrefixHasOneToEightBytes(byte width) =>
        Assert.Throws<ArgumentException>(() => new ProtocolSerializerOptions(new ObjectSerializerOptions()).LenghtByteCount = width);

    [Fact]
    public void ClaimsBeyondTheDataFailBeforeTheyTakeMemory()
    {
        var letter = Code<Letter>();
        // Number and Password are null here and the type code of Enclosed comes last, so whatever
        // is appended is read as the array's element count.
        byte[] upToEnclosed = [.. letter, 0, .. None, .. None, .. Code<Letter[]>()];
        // Each entry claims more than it holds. The first announces 0x7FFFFFFE letters and stops
        // there; the last gives a string length in groups of seven bits, where FF FF FF FF 07
        // means 2147483647. Trusting such a count would reserve the memory before the missing data
        // is noticed.
        byte[][] hostile =
        [
            [.. upToEnclosed, 0xFE, 0xFF, 0xFF, 0x7F],
            [.. Code<Guid[][]>(), 0xFE, 0xFF, 0xFF, 0xFF],
            [.. Code<byte[]>(), 0xFF, 0xFF, 0xFF, 0x7F],
            [.. letter, 0, .. None, .. Code<string>(), 0, 0xFF, 0xFF, 0xFF, 0xFF, 0x07],
        ];
        foreach (var data in hostile)
            Assert.Throws<EndOfStreamException>(() => Frames.Serializer.DeserializePrefixLength(Frames.Around(data)));

        // An array of one letter, left open: repeated 3000 times, each letter lies inside the one
        // before. The reader must refuse the depth, because .NET cannot catch a stack overflow.
        byte[] nested = [.. upToEnclosed, 1, 0, 0, 0];
        Assert.Throws<InvalidDataException>(() =>
            Frames.Serializer.DeserializePrefixLength(Frames.Around(Enumerable.Repeat(nested, 3000).SelectMany(level => level).ToArray())));

        // Goes in without Frames.Around, because this time the container itself is at fault.
        byte[] bomb = [0xFF, 0xFF, 0xFF, 0x7F, 4, 0, 0, 0, 1, 2, 3, 4];
        Assert.Throws<ArgumentException>(() => Frames.Serializer.DeserializePayloadOnly(bomb));
    }

    [Fact]
    public void ARecordThatHoldsItselfIsRefusedInsteadOfEndingTheProcess()
    {
        var letter = new Letter();
        letter.Enclosed = [letter];

        Assert.Throws<InvalidDataException>(() => Frames.Serializer.SerializePrefixLength(letter));
        // The serializer is shared, so a refused record must leave nothing behind that would spoil
        // the next one.
        Assert.NotEmpty(Frames.Serializer.SerializePrefixLength(new Letter()));
    }

    private static byte[] Code<T>() => BitConverter.GetBytes(Reflections.HashTypeCode(typeof(T)));
}
