/*
 * Fixes the bytes of single values and arrays on the wire. Serialized data is a four-byte type
 * code followed by the payload; the main test cuts off the code, compares the rest as hex and
 * reads the value back. The others cover what a table of bytes cannot show: local time, lenient
 * booleans and text that cannot be encoded.
 */
using Norv.Serialization;

namespace Norv.Tests.Serialization;

public class FormatterTests
{
    private static readonly ObjectSerializer Serializer = new();

    /// <summary>Values with the bytes that stand behind their type code.</summary>
    public static TheoryData<object, string> Payloads => new()
    {
        { true, "01" },
        { (short)-2, "FEFF" },
        { 1.5f, "0000C03F" },
        { -12.34m, "D2040000" + "00000000" + "00000000" + "00000280" },
        { 'é', "C3A9" },
        { '文', "E69687" },
        { "a😀", "00" + "05" + "61F09F9880" },
        { new string('x', 200), "00" + "C801" + string.Concat(Enumerable.Repeat("78", 200)) },
        { new Guid("00112233-4455-6677-8899-aabbccddeeff"), "33221100554477668899AABBCCDDEEFF" },
        { TimeSpan.FromTicks(258), "0201000000000000" },
        { new DateTime(258, DateTimeKind.Unspecified), "00" + "0201000000000000" },
        { new DateTime(258, DateTimeKind.Utc), "01" + "0201000000000040" },
        { new DateTimeOffset(TimeSpan.TicksPerHour, TimeSpan.FromHours(1)), "0068C46108000000" + "0068C46108000000" },
        { new uint[] { 1, 2 }, "02000000" + "01000000" + "02000000" },
        { new[] { true, false }, "02000000" + "0100" },
        { new[] { 'a', '文' }, "02000000" + "61E69687" },
        { new[] { "a", null }, "02000000" + "305AD42D" + "000161" + "FFFFFFFF" },
        { new[] { DayOfWeek.Friday, (DayOfWeek)77 }, "02000000" + "{0}05000000" + "{0}4D000000" },
        { Array.Empty<string>(), "00000000" },
    };

    /// <summary>
    /// Numbers are written low byte first, so (short)-2 is FEFF. A string has a zero byte, its
    /// UTF-8 byte count in groups of seven bits, then the bytes: 200 is 72 + 128, written C8 01,
    /// where the high bit of C8 says that more follows. After an array's count, numbers, booleans
    /// and characters stand bare, while strings and enums each carry their type code.
    /// </summary>
    [Theory]
    [MemberData(nameof(Payloads))]
    public void ValuesHaveTheirWireForm(object value, string payload)
    {
        var data = Serializer.Serialize(value);

        // The code of DayOfWeek is worked out here and fills the {0} places in the expected text.
        var dayOfWeek = Convert.ToHexString(BitConverter.GetBytes(Reflections.HashTypeCode(typeof(DayOfWeek))));
        Assert.Equal(string.Format(payload, dayOfWeek), Convert.ToHexString(data[sizeof(uint)..]));
        if (value is not DayOfWeek[])
            Assert.Equal(value, Serializer.Deserialize(data, 0));
    }

    [Fact]
    public void ALocalTimeArrivesAsTheSameInstant()
    {
        var now = DateTime.Now;

        var data = Serializer.Serialize(now);

        // The byte behind the type code is the DateTimeKind, and Local is 2.
        Assert.Equal(2, data[sizeof(uint)]);
        Assert.Equal(now, Serializer.Deserialize<DateTime>(data));
        // DateTime equality ignores the kind, so it needs a check of its own.
        Assert.Equal(DateTimeKind.Local, Serializer.Deserialize<DateTime>(data).Kind);
    }

    [Fact]
    public void AnyByteButZeroIsTrue()
    {
        // True is written as 01, but a reader must also turn 2 into a true that equals the usual
        // one.
        byte[] data = [.. BitConverter.GetBytes(Reflections.HashTypeCode(typeof(bool))), 2];

        Assert.Equal(true, Serializer.Deserialize(data, 0));
    }

    [Fact]
    public void HalfASurrogatePairIsRefused()
    {
        // One half of a pair has no UTF-8 form, and putting a replacement character in its place
        // would silently change the text.
        Assert.ThrowsAny<ArgumentException>(() => Serializer.Serialize("\ud83d"));
        Assert.ThrowsAny<ArgumentException>(() => Serializer.Serialize('\ud83d'));
    }
}
