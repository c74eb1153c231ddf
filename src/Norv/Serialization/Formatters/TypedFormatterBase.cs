namespace Norv.Serialization.Formatters;

/// <summary>A formatter that takes and gives values of its type as they are, without boxing them.</summary>
public abstract class TypedFormatterBase<T> : IFormatter
{
    public Type Type => typeof(T);

    public uint TypeCode { get; } = Reflections.HashTypeCode(typeof(T));

    public abstract void Serialize(ByteWriter writer, T? value);

    public abstract T? Deserialize(ByteReader reader);

    void IFormatter.Serialize(ByteWriter writer, object? value) => Serialize(writer, (T?)value);

    void IFormatter.Deserialize(ByteReader reader, out object? value) => value = Deserialize(reader);
}
