using System.Linq.Expressions;
using System.Reflection;
using Norv.Serialization.Slots;

namespace Norv.Serialization.Formatters;

/// <summary>
/// The fields in order, each behind the type code of its value. The code that walks the fields is compiled on first use,
/// for writing and for reading by itself: most programs do only one of them with most types.
/// Other writers leave out texts and lists that are empty here; a field that is declared as never absent then stays as it
/// was created.
/// </summary>
public sealed class ObjectFormatter<T>(ITypeResolver resolver, ObjectSerializerOptions options) : TypedFormatterBase<T>
{
    private delegate void FieldWriter(ByteWriter writer, T value);

    private delegate T FieldReader(ByteReader reader);

    private readonly Lazy<FieldWriter> _write = new(() => CompileWriter(resolver, options.DebugOutput));
    private readonly Lazy<FieldReader> _read = new(() => CompileReader(resolver, options.DebugOutput));

    public override void Serialize(ByteWriter writer, T? value)
    {
        if (value == null)
        {
            writer.Write(Marker.None);
            return;
        }
        writer.EnterValue();
        writer.Write(Marker.Present);
        _write.Value(writer, value);
        writer.LeaveValue();
    }

    public override T? Deserialize(ByteReader reader)
    {
        if (reader.Read<byte>() == Marker.None)
            return default;
        reader.EnterValue();
        var value = _read.Value(reader);
        reader.LeaveValue();
        return value;
    }

    public override string ToString() => $"ObjectFormatter{{ {Type.Name}#0x{TypeCode:X8} }}";

    private static FieldWriter CompileWriter(ITypeResolver resolver, Action<string>? debugOutput)
    {
        var writer = Expression.Parameter(typeof(ByteWriter), "writer");
        var value = Expression.Parameter(typeof(T), "value");
        var write = new List<Expression>();
        foreach (var info in Reflections.GetSerializableFields(typeof(T)))
        {
            var field = Expression.Field(value, info);
            write.Add(Expression.Call(SlotOf(info, resolver), nameof(ValueSlot<>.Write), null, writer, field));
            if (debugOutput != null)
                write.Add(Trace(nameof(FieldTrace.Written), field, info, resolver, debugOutput));
        }
        write.Add(Expression.Empty());
        return Expression.Lambda<FieldWriter>(Expression.Block(write), writer, value).Compile();
    }

    private static FieldReader CompileReader(ITypeResolver resolver, Action<string>? debugOutput)
    {
        var reader = Expression.Parameter(typeof(ByteReader), "reader");
        var value = Expression.Parameter(typeof(T), "value");
        var read = new List<Expression> { Expression.Assign(value, Expression.New(typeof(T))) };
        var nullability = new NullabilityInfoContext();
        foreach (var info in Reflections.GetSerializableFields(typeof(T)))
        {
            var field = Expression.Field(value, info);
            Expression received = Expression.Call(SlotOf(info, resolver), nameof(ValueSlot<>.Read), null, reader);
            if (!info.FieldType.IsValueType && nullability.Create(info).ReadState == NullabilityState.NotNull)
                received = Expression.Coalesce(received, field);
            read.Add(Expression.Assign(field, received));
            if (debugOutput != null)
                read.Add(Trace(nameof(FieldTrace.Read), field, info, resolver, debugOutput));
        }
        read.Add(value);
        return Expression.Lambda<FieldReader>(Expression.Block([value], read), reader).Compile();
    }

    private static ConstantExpression SlotOf(FieldInfo info, ITypeResolver resolver) =>
        Expression.Constant(ValueSlot.Create(info.FieldType, resolver));

    private static MethodCallExpression Trace(
        string direction, Expression field, FieldInfo info, ITypeResolver resolver, Action<string> debugOutput) =>
        Expression.Call(Expression.Constant(new FieldTrace(info, resolver, debugOutput)), direction, null, Expression.Convert(field, typeof(object)));
}
