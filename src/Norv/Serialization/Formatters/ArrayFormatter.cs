/*
 * Handles arrays of T by passing the elements one by one to a ValueSlot made when the formatter is
 * constructed. A null array is written as Marker.NoArray in place of the count, and an empty one
 * as the count 0 alone. DefaultTypeResolver makes this formatter for array types that are not in
 * its cache.
 */
using Norv.Serialization.Slots;

namespace Norv.Serialization.Formatters;

/// <summary>The element count, then every element behind its own type code.</summary>
public sealed class ArrayFormatter<T>(ITypeResolver resolver) : TypedFormatterBase<T[]>
{
    private readonly ValueSlot<T> _element = ValueSlot.Create<T>(resolver);

    public override void Serialize(ByteWriter writer, T[]? value)
    {
        if (value == null)
        {
            writer.Write(Marker.NoArray);
            return;
        }
        writer.EnterValue();
        writer.Write((uint)value.Length);
        foreach (var element in value)
            _element.Write(writer, element);
        writer.LeaveValue();
    }

    public override T[]? Deserialize(ByteReader reader)
    {
        var count = reader.Read<uint>();
        if (count == Marker.NoArray)
            return null;
        if (count == 0)
            return [];
        reader.EnterValue();
        // An element takes at least the four bytes of its type code, so a buffer too short for the
        // claimed count is refused before allocation.
        var elements = new T?[reader.RoomFor(count, sizeof(uint))];
        for (var i = 0; i < count; i++)
        {
            // From a stream, 3000 elements start with room for 1024, then 2048, then 3000; the cap
            // at count makes the final length exact.
            ByteReader.Extend(ref elements, i, count);
            elements[i] = _element.Read(reader);
        }
        reader.LeaveValue();
        return elements!;
    }

    public override string ToString() => $"ArrayFormatter{{ {Type.Name}#0x{TypeCode:X8} }}";
}
