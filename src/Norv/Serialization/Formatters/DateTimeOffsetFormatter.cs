namespace Norv.Serialization.Formatters;

/// <summary>The ticks of the local clock, then the offset from UTC in ticks.</summary>
public sealed class DateTimeOffsetFormatter : TypedFormatterBase<DateTimeOffset>
{
    public override void Serialize(ByteWriter writer, DateTimeOffset value)
    {
        writer.Write(value.Ticks);
        writer.Write(value.Offset.Ticks);
    }

    public override DateTimeOffset Deserialize(ByteReader reader) =>
        new(reader.Read<long>(), new TimeSpan(reader.Read<long>()));
}
