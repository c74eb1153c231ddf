namespace Norv.Serialization.Formatters;

public sealed class BooleanFormatter : TypedFormatterBase<bool>
{
    public override void Serialize(ByteWriter writer, bool value) => writer.Write(value);

    // Any byte but 0 is true; a boolean made of the byte itself would not equal true.
    public override bool Deserialize(ByteReader reader) => reader.Read<byte>() != 0;
}
