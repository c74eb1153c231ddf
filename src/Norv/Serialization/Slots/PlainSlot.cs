namespace Norv.Serialization.Slots;

/// <summary>Numbers, identifiers and enumerations: most of what records hold, so the shortest way there is.</summary>
/// <param name="declared">The enumeration whose numbers these are, or the kind itself.</param>
internal sealed class PlainSlot<T>(ITypeResolver resolver, Type declared) : ValueSlot<T>(resolver)
    where T : unmanaged
{
    private readonly uint _typeCode = Reflections.HashTypeCode(declared);

    public override void Write(ByteWriter writer, T value) => writer.Write(_typeCode, value);

    public override T Read(ByteReader reader)
    {
        if (reader.TryRead(_typeCode, out T value))
            return value;
        // The buffer may have ended within it.
        var typeCode = reader.Read<uint>();
        return typeCode == _typeCode ? reader.Read<T>() : ReadOther(reader, typeCode);
    }
}
