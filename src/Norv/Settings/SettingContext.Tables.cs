/*
 * Finds the tables of the concrete context class by reflection and fixes their order.
 * ParseProperty turns a fitting property into a PropertyMeta and any other into null, which
 * XmlPropMetas filters out before it caches the array.
 */
using System.Reflection;

namespace Norv.Settings;

public abstract partial class SettingContext
{
    private readonly Lock _xmlPropMetasLock = new();
    private PropertyMeta[]? _xmlPropMetas;

    /// <summary>The tables in the order in which they are loaded, saved and cleared.</summary>
    private PropertyMeta[] XmlPropMetas
    {
        get
        {
            // Rows of priority 50 come before those of the default 100, and equal priorities go by
            // property name. Renaming a table or changing its priority therefore alters how an
            // already saved stream is read.
            lock (_xmlPropMetasLock)
                return _xmlPropMetas ??= GetType().GetProperties(BindingFlags.Public | BindingFlags.Instance)
                    .Select(ParseProperty)
                    .OfType<PropertyMeta>()
                    .Where(meta => meta.FileAttrs.Length > 0)
                    .OrderBy(meta => SettingLoadPriority.GetOrder(meta.SettingType))
                    .ThenBy(meta => meta.Property.Name, StringComparer.Ordinal)
                    .ToArray();
        }
    }

    private PropertyMeta? ParseProperty(PropertyInfo property)
    {
        var type = property.PropertyType;
        if (property is { CanRead: true, CanWrite: true } && type.IsGenericType
            && type.GetGenericTypeDefinition() is var table
            && (table == typeof(SettingList<>) || table == typeof(SettingDictionary<,>) || table == typeof(SettingGroup<,>)))
        {
            // The row type is the last type argument: Row in both SettingList<Row> and
            // SettingDictionary<int, Row>.
            var meta = typeof(PropertyMeta<,>).MakeGenericType(type, type.GetGenericArguments()[^1]);
            return (PropertyMeta)Activator.CreateInstance(meta, property)!;
        }
        Options.DebugOutput?.Invoke($"ParseProperty '{property}' meta was null.");
        return null;
    }
}
