using System.Text.Json;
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
