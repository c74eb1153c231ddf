using System.Globalization;
using System.Reflection;
using System.Text;

namespace Norv.Serialization;

public static partial class Reflections
{
    internal const string Mask = "***";

    /// <summary>A text for logs with every field of the object; fields marked as secret are masked.</summary>
    public static string DumpObject(object? obj)
    {
        var text = new StringBuilder();
        Dump(text, obj);
        return text.ToString();
    }

    private static void Dump(StringBuilder text, object? obj)
    {
        if (obj == null)
        {
            text.Append("null");
            return;
        }
        var type = obj.GetType();
        text.Append("{\"$Type\":\"").Append(type.FullName).Append('"');
        if (type.IsPrimitive)
            text.Append(",\"$Value\":").Append(CultureInfo.InvariantCulture, $"{obj}");
        else if (obj is string value)
            text.Append(",\"$Value\":\"").Append(value).Append('"');
        else
        {
            foreach (var field in GetSerializableFields(type))
            {
                text.Append(",\"").Append(field.Name).Append("\":");
                if (IsSecret(field))
                    text.Append('"').Append(Mask).Append('"');
                else
                    Dump(text, field.GetValue(obj));
            }
        }
        text.Append('}');
    }

    internal static bool IsSecret(FieldInfo field) => field.IsDefined(typeof(SecretAttribute), false);
}
