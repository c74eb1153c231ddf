using System.Reflection;
using Norv.Serialization;

namespace GameCore;

/// <summary>Copies records field by field, so that a new field is in their copies from the start. Lists are shared.</summary>
internal static class RecordCopy
{
    /// <summary>Takes over all that travels in a message.</summary>
    public static void Fill<TRecord>(TRecord copy, TRecord other)
        where TRecord : class
    {
        foreach (var field in Fields<TRecord>.All)
            field.SetValue(copy, field.GetValue(other));
    }

    private static class Fields<TRecord>
    {
        public static readonly IReadOnlyList<FieldInfo> All = Reflections.GetSerializableFields(typeof(TRecord));
    }
}
