using Norv.Network.Protocols;
using Norv.Serialization;

namespace Norv.Tests.Network;

public class ProtocolSerializerTests
{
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
        var options = new ProtocolSerializerOptions(new ObjectSerializerOptions()) { LZ4Compression = false, LenghtByteCount = width };

        Assert.Equal(limit, options.MaxPayloadByteCount);
        var serializer = new ProtocolSerializer(options);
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
    public void ARecordThatHoldsItselfIsRefusedInsteadOfEndingTheProcess()
    {
        var letter = new Letter();
        letter.Enclosed = [letter];

        Assert.Throws<InvalidDataException>(() => Frames.Serializer.SerializePrefixLength(letter));
        Assert.NotEmpty(Frames.Serializer.SerializePrefixLength(new Letter()));
    }
}
