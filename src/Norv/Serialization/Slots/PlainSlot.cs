namespace Norv.Serialization.Slots;

/// <summary>Numbers, identifiers and enumerations: most of what records hold, so the shortest way there is.</summary>
internal sealed class PlainSlot<T>(ITypeResolver resolver) : ValueSlot<T>(resolver)
    where T : unmanaged
{
    private readonly uint _typeCode = Reflections.HashTypeCode(typeof(T));

    public override void Write(ByteWriter writer, T value) => writer.Write(_typeCode, value);

    public override T Read(ByteReader reader) =>
        reader.TryRead(_typeCode, out T value) ? value : ReadOther(reader, reader.Read<uint>());
}
