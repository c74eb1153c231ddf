using Norv.Serialization.Formatters;

namespace Norv.Serialization.Slots;

/// <summary>Texts, arrays and records, which may be absent or of a derived type.</summary>
internal sealed class ReferenceSlot<T>(ITypeResolver resolver) : ValueSlot<T>(resolver)
    where T : class
{
    private readonly uint _typeCode = Reflections.HashTypeCode(typeof(T));

    // Found on first use: a record may hold others of its own type, and a declared type may be abstract.
    private TypedFormatterBase<T>? _formatter;

    private TypedFormatterBase<T> Formatter => _formatter ??= (TypedFormatterBase<T>)Resolver.ResolveFormatter(typeof(T));

    public override void Write(ByteWriter writer, T? value)
    {
        if (value == null)
            writer.Write(Marker.NoValue);
        else if (value.GetType() == typeof(T))
        {
            writer.Write(_typeCode);
            Formatter.Serialize(writer, value);
        }
        else
        {
            var formatter = Resolver.ResolveFormatter(value.GetType());
            writer.Write(formatter.TypeCode);
            formatter.Serialize(writer, value);
        }
    }

    public override T? Read(ByteReader reader)
    {
        var typeCode = reader.Read<uint>();
        return typeCode == _typeCode ? Formatter.Deserialize(reader) : ReadOther(reader, typeCode);
    }
}
