using Norv.Serialization.Formatters;

namespace Norv.Serialization.Slots;

/// <summary>
/// A field or an array element declared as <typeparamref name="T"/>. Its value travels behind the type code of what it
/// really is, so a derived record keeps its type.
/// </summary>
internal abstract class ValueSlot<T>(ITypeResolver resolver) : ValueSlot
{
    protected ITypeResolver Resolver { get; } = resolver;

    public abstract void Write(ByteWriter writer, T? value);

    public abstract T? Read(ByteReader reader);

    public sealed override void WriteBoxed(ByteWriter writer, object? value) => Write(writer, (T?)value);

    public sealed override object? ReadBoxed(ByteReader reader) => Read(reader);

    /// <summary>Reads a value that is absent or not exactly of the declared type.</summary>
    protected T? ReadOther(ByteReader reader, uint typeCode)
    {
        if (typeCode == Marker.NoValue)
            return default;
        var formatter = Resolver.ResolveFormatter(typeCode) ?? throw new NotSupportedSerializeTypeCodeException(typeCode);
        formatter.Deserialize(reader, out var value);
        return value switch
        {
            T fitting => fitting,
            null => default,
            _ => throw new InvalidCastException($"A {formatter.Type.Name} does not fit where a {typeof(T).Name} belongs."),
        };
    }
}

/// <summary>A slot of any kind.</summary>
internal abstract class ValueSlot
{
    public abstract void WriteBoxed(ByteWriter writer, object? value);

    public abstract object? ReadBoxed(ByteReader reader);

    public static ValueSlot<T> Create<T>(ITypeResolver resolver) => (ValueSlot<T>)Create(typeof(T), resolver);

    /// <summary>For values that only come and go boxed.</summary>
    public static ValueSlot CreateBoxing(Type type, ITypeResolver resolver) =>
        type.IsEnum ? new EnumSlot(type, CreateCommon(type, resolver)!) : Create(type, resolver);

    public static ValueSlot Create(Type type, ITypeResolver resolver)
    {
        if (!type.IsEnum && CreateCommon(type, resolver) is { } common)
            return common;
        var (slot, argument) = Nullable.GetUnderlyingType(type) is { } underlying ? (typeof(OptionalSlot<>), underlying)
            : !type.IsValueType ? (typeof(ReferenceSlot<>), type)
            : IsPlain(resolver.ResolveFormatter(type)) ? (typeof(PlainSlot<>), type)
            : (typeof(StructSlot<>), type);
        var arguments = slot == typeof(PlainSlot<>) ? [resolver, type] : new object[] { resolver };
        return (ValueSlot)Activator.CreateInstance(slot.MakeGenericType(argument), arguments)!;
    }

    /// <summary>Named one by one, since what is only found by its type has to be compiled while the program starts.</summary>
    private static ValueSlot? CreateCommon(Type type, ITypeResolver resolver) => Type.GetTypeCode(type) switch
    {
        TypeCode.Boolean => new StructSlot<bool>(resolver),
        TypeCode.SByte => new PlainSlot<sbyte>(resolver, type),
        TypeCode.Byte => new PlainSlot<byte>(resolver, type),
        TypeCode.Int16 => new PlainSlot<short>(resolver, type),
        TypeCode.UInt16 => new PlainSlot<ushort>(resolver, type),
        TypeCode.Int32 => new PlainSlot<int>(resolver, type),
        TypeCode.UInt32 => new PlainSlot<uint>(resolver, type),
        TypeCode.Int64 => new PlainSlot<long>(resolver, type),
        TypeCode.UInt64 => new PlainSlot<ulong>(resolver, type),
        TypeCode.Single => new PlainSlot<float>(resolver, type),
        TypeCode.Double => new PlainSlot<double>(resolver, type),
        TypeCode.DateTime => new StructSlot<DateTime>(resolver),
        _ => null,
    };

    private static bool IsPlain(IFormatter formatter)
    {
        for (var type = formatter.GetType(); type != null; type = type.BaseType)
        {
            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(PrimitiveFormatter<>))
                return true;
        }
        return false;
    }
}
