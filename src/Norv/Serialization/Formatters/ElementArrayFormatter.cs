/*
 * Writes and reads arrays by running a single-value formatter over the elements, for types whose
 * bytes must be checked or converted. The sealed classes choose that formatter and the fewest
 * bytes an element can take.
 */
namespace Norv.Serialization.Formatters;

/// <summary>Arrays whose elements need a look each.</summary>
public abstract class ElementArrayFormatter<T>(TypedFormatterBase<T> element, int smallestSize) : PrimitiveArrayFormatterBase<T>
    where T : unmanaged
{
    protected override void WriteElements(ByteWriter writer, T[] elements)
    {
        foreach (var value in elements)
            element.Serialize(writer, value);
    }

    protected override T[] ReadElements(ByteReader reader, uint count)
    {
        // The smallest size only serves to refuse impossible counts: with 10 bytes left in a
        // buffer, 11 characters fail here, but 10 pass.
        var elements = new T[reader.RoomFor(count, smallestSize)];
        for (var i = 0; i < count; i++)
        {
            ByteReader.Extend(ref elements, i, count);
            elements[i] = element.Deserialize(reader);
        }
        return elements;
    }
}

public sealed class BooleanArrayFormatter() : ElementArrayFormatter<bool>(new BooleanFormatter(), sizeof(byte));

/// <summary>
/// A character takes one to three bytes, so the bound is one; a higher one would refuse valid ASCII
/// text.
/// </summary>
public sealed class CharArrayFormatter() : ElementArrayFormatter<char>(new CharFormatter(), sizeof(byte));

public sealed class DecimalArrayFormatter() : ElementArrayFormatter<decimal>(new DecimalFormatter(), sizeof(decimal));
