using Norv.Serialization.Formatters;

namespace Norv.Serialization.Slots;

/// <summary>Optional values: absent, or written as the plain kind.</summary>
internal sealed class OptionalSlot<T>(ITypeResolver resolver) : ValueSlot<T?>(resolver)
    where T : struct
{
    private readonly ValueSlot<T> _present = ValueSlot.Create<T>(resolver);

    public override void Write(ByteWriter writer, T? value)
    {
        if (value is { } present)
            _present.Write(writer, present);
        else
            writer.Write(Marker.NoValue);
    }

    public override T? Read(ByteReader reader) => reader.SkipIf(Marker.NoValue) ? null : _present.Read(reader);
}
