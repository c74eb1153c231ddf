using System.Linq.Expressions;
using System.Reflection;
using Norv.Serialization.Slots;

namespace Norv.Serialization.Formatters;

/// <summary>
/// The fields in order, each behind the type code of its value. The code that walks the fields is compiled on first use.
/// Other writers leave out texts and lists that are empty here; a field that is declared as never absent then stays as it
/// was created.
/// </summary>
public sealed class ObjectFormatter<T>(ITypeResolver resolver, ObjectSerializerOptions options) : TypedFormatterBase<T>
{
    private delegate void FieldWriter(ByteWriter writer, T value);

    private delegate T FieldReader(ByteReader reader);

    private readonly Lazy<(FieldWriter Write, FieldReader Read)> _fields = new(() => Compile(resolver, options.DebugOutput));

    public override void Serialize(ByteWriter writer, T? value)
    {
        if (value == null)
        {
            writer.Write(Marker.None);
            return;
        }
        writer.EnterValue();
        writer.Write(Marker.Present);
        _fields.Value.Write(writer, value);
        writer.LeaveValue();
    }

    public override T? Deserialize(ByteReader reader)
    {
        if (reader.Read<byte>() == Marker.None)
            return default;
        reader.EnterValue();
        var value = _fields.Value.Read(reader);
        reader.LeaveValue();
        return value;
    }

    public override string ToString() => $"ObjectFormatter{{ {Type.Name}#0x{TypeCode:X8} }}";

    private static (FieldWriter, FieldReader) Compile(ITypeResolver resolver, Action<string>? debugOutput)
    {
        var writer = Expression.Parameter(typeof(ByteWriter), "writer");
        var reader = Expression.Parameter(typeof(ByteReader), "reader");
        var value = Expression.Parameter(typeof(T), "value");
        var write = new List<Expression>();
        var read = new List<Expression> { Expression.Assign(value, Expression.New(typeof(T))) };
        var nullability = new NullabilityInfoContext();
        foreach (var info in Reflections.GetSerializableFields(typeof(T)))
        {
            var field = Expression.Field(value, info);
            var slot = Expression.Constant(ValueSlot.Create(info.FieldType, resolver));
            write.Add(Expression.Call(slot, nameof(ValueSlot<>.Write), null, writer, field));
            Expression received = Expression.Call(slot, nameof(ValueSlot<>.Read), null, reader);
            if (!info.FieldType.IsValueType && nullability.Create(info).ReadState == NullabilityState.NotNull)
                received = Expression.Coalesce(received, field);
            read.Add(Expression.Assign(field, received));
            if (debugOutput == null)
                continue;
            var trace = new FieldTrace(info, resolver, debugOutput);
            var boxed = Expression.Convert(field, typeof(object));
            write.Add(Expression.Call(Expression.Constant(trace), nameof(FieldTrace.Written), null, boxed));
            read.Add(Expression.Call(Expression.Constant(trace), nameof(FieldTrace.Read), null, boxed));
        }
        write.Add(Expression.Empty());
        read.Add(value);
        return (Expression.Lambda<FieldWriter>(Expression.Block(write), writer, value).Compile(),
            Expression.Lambda<FieldReader>(Expression.Block([value], read), reader).Compile());
    }
}
