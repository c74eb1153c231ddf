/*
 * Builds delegates from expression trees that write or read the fields of T in list order, so that
 * reflection is needed only while compiling. Fields, slots and flags are parallel lists: index i
 * means the same field in each.
 */
using System.Linq.Expressions;
using System.Reflection;
using Norv.Serialization.Slots;

namespace Norv.Serialization.Formatters;

/// <summary>Compiles the code that walks the fields of a type.</summary>
internal static class FieldCode<T>
{
    public static Action<ByteWriter, T> CompileWriter(IReadOnlyList<FieldInfo> fields, ValueSlot[] slots)
    {
        var writer = Expression.Parameter(typeof(ByteWriter), "writer");
        var value = Expression.Parameter(typeof(T), "value");
        // The constant carries the slot's runtime type, so Write is looked up on the typed slot
        // and takes the field value as it is.
        var write = fields.Select((field, i) => (Expression)Expression.Call(
            Expression.Constant(slots[i]), nameof(ValueSlot<>.Write), null, writer, Expression.Field(value, field)));
        // The closing empty expression makes the block void and gives it a body even when there
        // are no fields.
        return Expression.Lambda<Action<ByteWriter, T>>(Expression.Block([.. write, Expression.Empty()]), writer, value).Compile();
    }

    /// <param name="neverAbsent">The fields that keep what they were created with where nothing comes.</param>
    public static Func<ByteReader, T> CompileReader(IReadOnlyList<FieldInfo> fields, ValueSlot[] slots, bool[] neverAbsent)
    {
        var reader = Expression.Parameter(typeof(ByteReader), "reader");
        var value = Expression.Parameter(typeof(T), "value");
        var read = fields.Select((info, i) =>
        {
            var field = Expression.Field(value, info);
            Expression received = Expression.Call(Expression.Constant(slots[i]), nameof(ValueSlot<>.Read), null, reader);
            // For a flagged field this is "field = received ?? field": a null leaves what the
            // constructor of T set. Other fields take the null.
            return (Expression)Expression.Assign(field, neverAbsent[i] ? Expression.Coalesce(received, field) : received);
        });
        // The new object is held in a local variable, so the fields of a struct are set in place
        // and not on a copy.
        return Expression.Lambda<Func<ByteReader, T>>(
            Expression.Block([value], [Expression.Assign(value, Expression.New(typeof(T))), .. read, value]), reader).Compile();
    }
}
