namespace Norv.Serialization.Formatters;

/// <summary>Writes and reads the values of one type, without the type code that stands before them.</summary>
public interface IFormatter
{
    Type Type { get; }

    uint TypeCode { get; }

    void Serialize(ByteWriter writer, object? value);

    void Deserialize(ByteReader reader, out object? value);
}
