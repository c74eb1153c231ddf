namespace Norv.Serialization.Formatters;

/// <summary>Kinds whose bytes in memory are their wire form.</summary>
public abstract class PrimitiveFormatter<T> : TypedFormatterBase<T>
    where T : unmanaged
{
    public override void Serialize(ByteWriter writer, T value) => writer.Write(value);

    public override T Deserialize(ByteReader reader) => reader.Read<T>();
}

public sealed class SByteFormatter : PrimitiveFormatter<sbyte>;

public sealed class Int16Formatter : PrimitiveFormatter<short>;

public sealed class Int32Formatter : PrimitiveFormatter<int>;

public sealed class Int64Formatter : PrimitiveFormatter<long>;

public sealed class ByteFormatter : PrimitiveFormatter<byte>;

public sealed class UInt16Formatter : PrimitiveFormatter<ushort>;

public sealed class UInt32Formatter : PrimitiveFormatter<uint>;

public sealed class UInt64Formatter : PrimitiveFormatter<ulong>;

public sealed class SingleFormatter : PrimitiveFormatter<float>;

public sealed class DoubleFormatter : PrimitiveFormatter<double>;

public sealed class GuidFormatter : PrimitiveFormatter<Guid>;

public sealed class TimeSpanFormatter : PrimitiveFormatter<TimeSpan>;
