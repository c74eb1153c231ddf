/*
 * Fills records through reflection and finds the first difference between two object trees. Fill
 * descends with Make through arrays and fields until MakeValue draws a value. FindDifference walks
 * the same fields, as both use FieldsOf and IsValue, so what is filled is also what is compared.
 * Private and read-only fields are outside both.
 */
using System.Reflection;

namespace GameCore.Tests.Wire;

/// <summary>Makes records of any type with every field set, and compares them field by field.</summary>
internal sealed class RecordFiller(int seed)
{
    private const int ArrayLength = 2;
    /// <summary>
    /// Ends records that contain themselves. The root has depth 0 and arrays count as a level, so a
    /// record at depth 5 becomes null, while plain values there are still set.
    /// </summary>
    private const int MaxDepth = 4;

    private readonly Random _random = new(seed);

    /// <summary>
    /// The type must be concrete and have a parameterless constructor: Make returns null for an
    /// abstract type, and Activator throws without the constructor.
    /// </summary>
    public object Fill(Type type) => Make(type, 0)!;

    /// <summary>The path of the first field that differs, or none.</summary>
    public static string? FindDifference(object? expected, object? actual, string path = "")
    {
        // Null matches only null. Differing runtime types count as a difference, so a derived
        // record that comes back as its base is found.
        if (expected == null || actual == null || expected.GetType() != actual.GetType())
            return expected == actual ? null : path;
        if (expected is Array expectedItems)
        {
            // The lengths are compared first, since GetValue throws beyond the end. Select is
            // lazy, so the walk stops at the first difference, with a path such as
            // "Message.Items[1].Count".
            var actualItems = (Array)actual;
            return expectedItems.Length != actualItems.Length
                ? path + ".Length"
                : Enumerable.Range(0, expectedItems.Length)
                    .Select(i => FindDifference(expectedItems.GetValue(i), actualItems.GetValue(i), $"{path}[{i}]"))
                    .FirstOrDefault(difference => difference != null);
        }
        if (IsValue(expected.GetType()))
            return expected.Equals(actual) ? null : path;
        return FieldsOf(expected.GetType())
            .Select(field => FindDifference(field.GetValue(expected), field.GetValue(actual), $"{path}.{field.Name}"))
            .FirstOrDefault(difference => difference != null);
    }

    private object? Make(Type type, int depth)
    {
        // A nullable field is filled like its underlying type and so is not left null for a plain
        // value. Reflection accepts the boxed value for it.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsArray)
        {
            var items = Array.CreateInstance(type.GetElementType()!, ArrayLength);
            for (var i = 0; i < items.Length; i++)
                items.SetValue(Make(type.GetElementType()!, depth + 1), i);
            return items;
        }
        if (IsValue(type))
            return MakeValue(type);
        if (depth > MaxDepth || type.IsAbstract)
            return null;
        // Held as object, so that a struct stays in its box and SetValue fills the box instead of
        // a copy.
        var record = Activator.CreateInstance(type)!;
        foreach (var field in FieldsOf(type))
            field.SetValue(record, Make(field.FieldType, depth + 1));
        return record;
    }

    private object MakeValue(Type type)
    {
        if (type.IsEnum)
        {
            var members = Enum.GetValues(type);
            return members.GetValue(_random.Next(members.Length))!;
        }
        if (type == typeof(string))
            return "文字" + _random.Next();
        // Does not follow the seed, unlike the other values.
        if (type == typeof(Guid))
            return Guid.NewGuid();
        // Whole seconds only, reaching at most about 68 years past 2020.
        if (type == typeof(DateTime))
            return new DateTime(2020, 1, 1).AddSeconds(_random.Next());
        if (type == typeof(TimeSpan))
            return TimeSpan.FromSeconds(_random.Next());
        // 1 to 126 fits even an sbyte and is never 0, so a number lost on the way differs from its
        // default. A bool becomes true.
        return Convert.ChangeType(_random.Next(1, 127), type);
    }

    private static bool IsValue(Type type) =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(Guid)
        || type == typeof(DateTime) || type == typeof(TimeSpan) || type == typeof(decimal);

    private static IEnumerable<FieldInfo> FieldsOf(Type type) =>
        type.GetFields(BindingFlags.Public | BindingFlags.Instance).Where(field => !field.IsInitOnly);
}
