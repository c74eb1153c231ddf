/*
 * Pins the type codes that stand in front of serialized values. They are part of the wire format:
 * if one changed, data written with the old code could no longer be matched to its type.
 */
using Norv.Serialization;

namespace Norv.Tests.Serialization;

public class TypeCodeTests
{
    [Theory]
    [InlineData(typeof(bool), 0x96D03930)]
    [InlineData(typeof(sbyte), 0x55128E20)]
    [InlineData(typeof(byte), 0x016DCD50)]
    [InlineData(typeof(short), 0x0B670F24)]
    [InlineData(typeof(ushort), 0x235B2340)]
    [InlineData(typeof(int), 0x4441CDFC)]
    [InlineData(typeof(uint), 0x22F20A7C)]
    [InlineData(typeof(long), 0xF951D74C)]
    [InlineData(typeof(ulong), 0x6CCCC6A4)]
    [InlineData(typeof(char), 0xCBB28784)]
    [InlineData(typeof(float), 0x8C0E9040)]
    [InlineData(typeof(double), 0x246EA580)]
    [InlineData(typeof(decimal), 0xF9F41B2C)]
    [InlineData(typeof(string), 0x2DD45A30)]
    [InlineData(typeof(Guid), 0xDD637680)]
    [InlineData(typeof(TimeSpan), 0x857B0798)]
    [InlineData(typeof(DateTime), 0x27400F40)]
    [InlineData(typeof(DateTimeOffset), 0x8CF558AC)]
    public void KindsOfThePlatformKeepTheirCodes(Type type, uint code)
    {
        Assert.Equal(code, Reflections.HashTypeCode(type));
        // Each array level adds one to the code of the element, so uint is 0x22F20A7C and uint[]
        // is 0x22F20A7D.
        Assert.Equal(code + 1, Reflections.HashTypeCode(type.MakeArrayType()));
    }

    [Fact]
    public void ArraysGoThreeLevelsDeep()
    {
        // Three levels turn 7C into 7F. The codes listed above are multiples of four, which leaves
        // room for 0 to 3 levels; a fourth would run into the next multiple.
        Assert.Equal(0x22F20A7Fu, Reflections.HashTypeCode(typeof(uint[][][])));
        Assert.Throws<NotSupportedException>(() => Reflections.HashTypeCode(typeof(uint[][][][])));
    }
}
