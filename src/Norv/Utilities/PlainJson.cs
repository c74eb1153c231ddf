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

    /// <summary>The numbers of an enumeration, and what they mean.</summary>
    public static string Explain(Type enumeration) => string.Join(", ", Enum.GetValues(enumeration).Cast<Enum>().Select(known => $"{known:D} ({known})"));

    private static void RefuseUnknownNumbers(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
        {
            var kind = member.PropertyType.GetElementType() ?? member.PropertyType;
            if (!kind.IsEnum || kind.IsDefined(typeof(FlagsAttribute), false))
                continue;
            var set = member.Set;
            member.Set = (record, value) =>
            {
                foreach (var number in value as Array ?? new[] { value })
                {
                    if (!Enum.IsDefined(kind, number!))
                        throw new JsonException($"{member.Name} can't be {number}; it is one of {Explain(kind)}.");
                }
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
