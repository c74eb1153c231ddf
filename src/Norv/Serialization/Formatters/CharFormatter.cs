using System.Buffers;
using System.Text;

namespace Norv.Serialization.Formatters;

/// <summary>One UTF-16 code unit, as one to three bytes of UTF-8.</summary>
public sealed class CharFormatter : TypedFormatterBase<char>
{
    public override void Serialize(ByteWriter writer, char value)
    {
        Span<byte> bytes = stackalloc byte[3];
        // Half of a surrogate pair has no UTF-8 form: this fails.
        var length = new Rune(value).EncodeToUtf8(bytes);
        writer.Write<byte>(bytes[..length]);
    }

    public override char Deserialize(ByteReader reader)
    {
        Span<byte> bytes = stackalloc byte[3];
        for (var length = 1; length <= bytes.Length; length++)
        {
            bytes[length - 1] = reader.Read<byte>();
            var status = Rune.DecodeFromUtf8(bytes[..length], out var rune, out _);
            if (status != OperationStatus.NeedMoreData)
                return (char)rune.Value;
        }
        throw new FormatException("A character takes more than one code unit.");
    }
}
