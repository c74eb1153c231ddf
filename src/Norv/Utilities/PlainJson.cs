using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Norv.Utilities;

/// <summary>
/// JSON of plain records: their public fields, in order. Missing members keep the constructor's values and unknown ones
/// are ignored.
/// </summary>
public static class PlainJson
{
    private static readonly JsonSerializerOptions Options = CreateOptions();

    /// <summary>For files that need more: what is set beyond these does not change which members are stored.</summary>
    public static JsonSerializerOptions CreateOptions() => new()
    {
        IncludeFields = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepStoredFields } },
    };

    /// <summary>Nothing for the text "null"; fails with a <see cref="JsonException"/> for a text that is no such record.</summary>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Options);

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, Options);

    /// <summary>For who checks a file. The game passes over a name that it doesn't know and takes a number that means nothing; both are mostly slips.</summary>
    public static JsonSerializerOptions MakeStrict(JsonSerializerOptions options) => new(options)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        TypeInfoResolver = options.TypeInfoResolver!.WithAddedModifier(RefuseUnknownNumbers),
    };

    private static void RefuseUnknownNumbers(JsonTypeInfo type)
    {
        foreach (var member in type.Properties.Where(member => member.PropertyType.IsEnum && !member.PropertyType.IsDefined(typeof(FlagsAttribute), false)))
        {
            var set = member.Set;
            member.Set = (record, value) =>
            {
                if (!Enum.IsDefined(member.PropertyType, value!))
                    throw new JsonException($"{member.Name} can't be {value}; it is one of {string.Join(", ", Enum.GetValues(member.PropertyType).Cast<Enum>().Select(known => $"{known:D} ({known})"))}.");
                set?.Invoke(record, value);
            };
        }
    }

    private static void KeepStoredFields(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object)
            return;
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            var member = type.Properties[i].AttributeProvider;
            if (member is not System.Reflection.FieldInfo || member.IsDefined(typeof(NotStoredAttribute), false))
                type.Properties.RemoveAt(i);
        }
    }
}
