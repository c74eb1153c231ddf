using System.Reflection;
using Norv.Serialization.Slots;

namespace Norv.Serialization.Formatters;

/// <summary>
/// The fields in order, each behind the type code of its value. Other writers leave out texts and lists that are empty here;
/// a field that is declared as never absent then stays as it was created.
/// </summary>
public sealed class ObjectFormatter<T>(ITypeResolver resolver, ObjectSerializerOptions options) : TypedFormatterBase<T>
{
    /// <summary>
    /// Compiling the code that reads a type takes as long as reading thousands of records without it. Most types never come
    /// as often, and the start of a program would be spent on them.
    /// </summary>
    private const int ManyRecords = 1000;

    private readonly IReadOnlyList<FieldInfo> _fields = Reflections.GetSerializableFields(typeof(T));

    // Found on first use: a record may hold others of its own type.
    private readonly Lazy<ValueSlot[]> _slots = new(() => FindSlots(type => ValueSlot.Create(type, resolver)));
    private readonly Lazy<ValueSlot[]> _boxingSlots = new(() => FindSlots(type => ValueSlot.CreateBoxing(type, resolver)));

    private readonly Lazy<bool[]> _neverAbsent = new(FindNeverAbsent);

    private int _read;
    private Action<ByteWriter, T>? _writer;
    private Func<ByteReader, T>? _reader;

    public override void Serialize(ByteWriter writer, T? value)
    {
        if (value == null)
        {
            writer.Write(Marker.None);
            return;
        }
        writer.EnterValue();
        writer.Write(Marker.Present);
        if (options.DebugOutput is { } output)
            WriteFields(writer, value, output);
        else
            (_writer ??= FieldCode<T>.CompileWriter(_fields, _slots.Value))(writer, value);
        writer.LeaveValue();
    }

    public override T? Deserialize(ByteReader reader)
    {
        if (reader.Read<byte>() == Marker.None)
            return default;
        reader.EnterValue();
        if (_reader == null && options.DebugOutput == null && ++_read > ManyRecords)
            _reader = FieldCode<T>.CompileReader(_fields, _slots.Value, _neverAbsent.Value);
        var value = _reader != null ? _reader(reader) : ReadFields(reader);
        reader.LeaveValue();
        return value;
    }

    public override string ToString() => $"ObjectFormatter{{ {Type.Name}#0x{TypeCode:X8} }}";

    private static ValueSlot[] FindSlots(Func<Type, ValueSlot> create) =>
        [.. Reflections.GetSerializableFields(typeof(T)).Select(field => create(field.FieldType))];

    private static bool[] FindNeverAbsent()
    {
        var nullability = new NullabilityInfoContext();
        return [.. Reflections.GetSerializableFields(typeof(T)).Select(
            field => !field.FieldType.IsValueType && nullability.Create(field).ReadState == NullabilityState.NotNull)];
    }

    /// <summary>Tells of each field, which the compiled code doesn't.</summary>
    private void WriteFields(ByteWriter writer, object value, Action<string> output)
    {
        var slots = _boxingSlots.Value;
        for (var i = 0; i < slots.Length; i++)
        {
            var held = _fields[i].GetValue(value);
            slots[i].WriteBoxed(writer, held);
            new FieldTrace(_fields[i], resolver, output).Written(held);
        }
    }

    private T ReadFields(ByteReader reader)
    {
        object value = Activator.CreateInstance<T>()!;
        var slots = _boxingSlots.Value;
        for (var i = 0; i < slots.Length; i++)
        {
            var received = slots[i].ReadBoxed(reader);
            if (received != null || !_neverAbsent.Value[i])
                _fields[i].SetValue(value, received);
            if (options.DebugOutput is { } output)
                new FieldTrace(_fields[i], resolver, output).Read(_fields[i].GetValue(value));
        }
        return (T)value;
    }
}
