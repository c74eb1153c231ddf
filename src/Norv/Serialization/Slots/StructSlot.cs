using Norv.Serialization.Formatters;

namespace Norv.Serialization.Slots;

/// <summary>Values that are never absent.</summary>
internal sealed class StructSlot<T>(ITypeResolver resolver) : ValueSlot<T>(resolver)
    where T : struct
{
    private readonly TypedFormatterBase<T> _formatter = (TypedFormatterBase<T>)resolver.ResolveFormatter(typeof(T));

    public override void Write(ByteWriter writer, T value)
    {
        writer.Write(_formatter.TypeCode);
        _formatter.Serialize(writer, value);
    }

    public override T Read(ByteReader reader)
    {
        var typeCode = reader.Read<uint>();
        return typeCode == _formatter.TypeCode ? _formatter.Deserialize(reader) : ReadOther(reader, typeCode);
    }
}
