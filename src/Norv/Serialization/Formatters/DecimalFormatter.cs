using System.Runtime.InteropServices;

namespace Norv.Serialization.Formatters;

/// <summary>The low, middle and high word of the magnitude, then the word with scale and sign.</summary>
public sealed class DecimalFormatter : TypedFormatterBase<decimal>
{
    private const int WordCount = 4;

    public override void Serialize(ByteWriter writer, decimal value)
    {
        Span<int> words = stackalloc int[WordCount];
        decimal.GetBits(value, words);
        writer.Write<int>(words);
    }

    public override decimal Deserialize(ByteReader reader) =>
        new(MemoryMarshal.Cast<byte, int>(reader.ReadBytes(WordCount * sizeof(int))));
}
