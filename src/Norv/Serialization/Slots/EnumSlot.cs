namespace Norv.Serialization.Slots;

/// <summary>Enumerations, read and written as their numbers, so that none needs code of its own.</summary>
internal sealed class EnumSlot(Type type, ValueSlot number) : ValueSlot
{
    private readonly Type _underlying = Enum.GetUnderlyingType(type);

    public override void WriteBoxed(ByteWriter writer, object? value) => number.WriteBoxed(writer, Convert.ChangeType(value, _underlying));

    public override object ReadBoxed(ByteReader reader) => Enum.ToObject(type, number.ReadBoxed(reader)!);
}
