namespace Norv.Serialization.Formatters;

/// <summary>An enumeration travels as its underlying integer; values without a member stay as they are.</summary>
public sealed class EnumFormatter<T> : PrimitiveFormatter<T>
    where T : unmanaged, Enum;
