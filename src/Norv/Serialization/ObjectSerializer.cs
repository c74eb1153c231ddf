namespace Norv.Serialization;

/// <summary>Turns a registered object into its type code and its fields, and back. Safe to use from any thread.</summary>
public sealed class ObjectSerializer
{
    public ObjectSerializerOptions Options { get; }

    public ITypeResolver Resolver { get; }

    public ObjectSerializer()
        : this(new ObjectSerializerOptions())
    {
    }

    public ObjectSerializer(ObjectSerializerOptions options)
    {
        ArgumentNullException.ThrowIfNull(options);
        Options = options;
        Resolver = new DefaultTypeResolver(options);
    }

    public byte[] Serialize(object obj)
    {
        var writer = WriterCache.Get();
        Serialize(writer, obj);
        return writer.Written.ToArray();
    }

    /// <summary>Appends to what the writer holds; with a writer that is used again, nothing is allocated.</summary>
    public void Serialize(ByteWriter writer, object obj)
    {
        ArgumentNullException.ThrowIfNull(obj);
        var formatter = Resolver.ResolveFormatter(obj.GetType());
        writer.Write(formatter.TypeCode);
        formatter.Serialize(writer, obj);
    }

    public T? Deserialize<T>(byte[] data) => (T?)Deserialize(data, 0);

    public object? Deserialize(byte[] data, int offset)
    {
        ArgumentNullException.ThrowIfNull(data);
        return Deserialize(data, offset, data.Length - offset);
    }

    public object? Deserialize(byte[] data, int offset, int count)
    {
        var reader = ReaderCache.Get(data, offset, count);
        var typeCode = reader.Read<uint>();
        var formatter = Resolver.ResolveFormatter(typeCode) ?? throw new NotSupportedSerializeTypeCodeException(typeCode);
        formatter.Deserialize(reader, out var value);
        return value;
    }
}
