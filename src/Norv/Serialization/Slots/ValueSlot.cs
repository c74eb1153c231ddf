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

    public static ValueSlot Create(Type type, ITypeResolver resolver)
    {
        var (slot, argument) = Nullable.GetUnderlyingType(type) is { } underlying ? (typeof(OptionalSlot<>), underlying)
            : !type.IsValueType ? (typeof(ReferenceSlot<>), type)
            : IsPlain(resolver.ResolveFormatter(type)) ? (typeof(PlainSlot<>), type)
            : (typeof(StructSlot<>), type);
        return (ValueSlot)Activator.CreateInstance(slot.MakeGenericType(argument), resolver)!;
    }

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
