namespace Norv.Serialization.Formatters;

/// <summary>The element count, then the elements without type codes.</summary>
public abstract class PrimitiveArrayFormatterBase<T> : TypedFormatterBase<T[]>
    where T : unmanaged
{
    public override void Serialize(ByteWriter writer, T[]? value)
    {
        writer.Write(value == null ? Marker.NoArray : (uint)value.Length);
        if (value != null)
            WriteElements(writer, value);
    }

    public override T[]? Deserialize(ByteReader reader)
    {
        var count = reader.Read<uint>();
        return count switch
        {
            Marker.NoArray => null,
            0 => [],
            _ => ReadElements(reader, count),
        };
    }

    protected abstract void WriteElements(ByteWriter writer, T[] elements);

    protected abstract T[] ReadElements(ByteReader reader, uint count);
}
