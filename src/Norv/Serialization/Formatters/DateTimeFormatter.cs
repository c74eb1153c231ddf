namespace Norv.Serialization.Formatters;

/// <summary>The kind, then the platform's 64-bit form; a local time travels as UTC and arrives in the reader's zone.</summary>
public sealed class DateTimeFormatter : TypedFormatterBase<DateTime>
{
    public override void Serialize(ByteWriter writer, DateTime value)
    {
        writer.Write((byte)value.Kind);
        writer.Write((value.Kind == DateTimeKind.Local ? value.ToUniversalTime() : value).ToBinary());
    }

    public override DateTime Deserialize(ByteReader reader)
    {
        var kind = (DateTimeKind)reader.Read<byte>();
        var value = DateTime.FromBinary(reader.Read<long>());
        return kind == DateTimeKind.Local ? value.ToLocalTime() : value;
    }
}
