namespace Norv.Serialization.Formatters;

public sealed class StringFormatter : TypedFormatterBase<string>
{
    public override void Serialize(ByteWriter writer, string? value)
    {
        writer.Write(value == null ? Marker.None : Marker.Present);
        if (value != null)
            writer.Write(value);
    }

    public override string? Deserialize(ByteReader reader) =>
        reader.Read<byte>() == Marker.None ? null : reader.ReadString();
}
