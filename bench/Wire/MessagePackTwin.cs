/*
 * Builds a class at run time for each record class it meets, copies a record into it, and hands
 * back two actions that write and read the copy with MessagePack. Of copies the record first,
 * which defines the classes on the way, and then binds MakeActions to the copy's runtime type, so
 * no reflection of its own runs inside the actions. Module and Twins are plain static state shared
 * by all calls.
 */
using System.Buffers;
using System.Reflection;
using System.Reflection.Emit;
using MessagePack;
using Norv.Serialization;

namespace Bench.Wire;

/// <summary>
/// Gives MessagePack the same records: types with the same fields and the numbered keys that make it fastest.
/// They are made while running, so the records need no marks and the comparison follows every change.
/// </summary>
internal static class MessagePackTwin
{
    private static readonly ModuleBuilder Module = AssemblyBuilder
        .DefineDynamicAssembly(new AssemblyName("Twins"), AssemblyBuilderAccess.Run)
        .DefineDynamicModule("Twins");

    /// <summary>
    /// Finished twins by their source type; defining the same name twice in Module would throw.
    /// </summary>
    private static readonly Dictionary<Type, Type> Twins = [];

    public static (Action Write, Action Read) Of(object record)
    {
        var twin = Copy(record)!;
        var make = typeof(MessagePackTwin).GetMethod(nameof(MakeActions), BindingFlags.NonPublic | BindingFlags.Static)!;
        return ((Action, Action))make.MakeGenericMethod(twin.GetType()).Invoke(null, [twin])!;
    }

    private static (Action Write, Action Read) MakeActions<T>(T twin)
    {
        var options = MessagePackSerializerOptions.Standard.WithResolver(BinaryResolver.Instance);
        var buffer = new ArrayBufferWriter<byte>(1 << 20);
        // Serialized once beforehand, so that the read action has its bytes and does nothing but
        // read.
        var data = MessagePackSerializer.Serialize(twin, options);
        return (Write, () => MessagePackSerializer.Deserialize<T>(data, options));

        void Write()
        {
            // Rewinds the shared buffer; without it each write would append and the buffer would
            // keep growing.
            buffer.ResetWrittenCount();
            MessagePackSerializer.Serialize(buffer, twin, options);
        }
    }

    private static Type TwinOf(Type type)
    {
        if (type.IsArray)
            return TwinOf(type.GetElementType()!).MakeArrayType();
        if (type.IsValueType || type == typeof(string))
            return type;
        // A type is entered only after its fields are done, so the recursion relies on record
        // types that do not lead back to themselves.
        if (Twins.TryGetValue(type, out var known))
            return known;
        var builder = Module.DefineType(type.Name, TypeAttributes.Public);
        builder.SetCustomAttribute(new CustomAttributeBuilder(typeof(MessagePackObjectAttribute).GetConstructor([typeof(bool)])!, [false]));
        var key = typeof(KeyAttribute).GetConstructor([typeof(int)])!;
        var number = 0;
        // Keys follow the order of the fields: the first gets 0, the next 1.
        foreach (var field in Reflections.GetSerializableFields(type))
        {
            builder.DefineField(field.Name, TwinOf(field.FieldType), FieldAttributes.Public)
                .SetCustomAttribute(new CustomAttributeBuilder(key, [number++]));
        }
        return Twins[type] = builder.CreateType();
    }

    private static object? Copy(object? value)
    {
        // Matches TwinOf, which leaves these types as they are, so the value fits the twin's field
        // unchanged.
        if (value is null or ValueType or string)
            return value;
        var twinType = TwinOf(value.GetType());
        if (value is Array items)
        {
            var copies = Array.CreateInstance(twinType.GetElementType()!, items.Length);
            for (var i = 0; i < items.Length; i++)
                copies.SetValue(Copy(items.GetValue(i)), i);
            return copies;
        }
        var twin = Activator.CreateInstance(twinType)!;
        foreach (var field in Reflections.GetSerializableFields(value.GetType()))
            twinType.GetField(field.Name)!.SetValue(twin, Copy(field.GetValue(value)));
        return twin;
    }
}
