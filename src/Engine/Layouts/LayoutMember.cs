using System.Collections.Concurrent;
using System.Reflection;

namespace Vyr.Engine;

/// <summary>A field or property of a component that layouts can set.</summary>
internal sealed class LayoutMember
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, LayoutMember[]> Known = [];

    private readonly Action<object, object?> _set;

    private LayoutMember(MemberInfo info, Type type, NullabilityState canBeNull, Action<object, object?> set)
    {
        _set = set;
        Name = info.Name;
        Type = type;
        ItemType = type.IsArray ? type.GetElementType()!
            : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
            : type;
        IsOptional = canBeNull == NullabilityState.Nullable;
        Wired = info.GetCustomAttribute<WiredAttribute>();
    }

    public string Name { get; }

    public Type Type { get; }

    public bool IsOptional { get; }

    public WiredAttribute? Wired { get; }

    /// <summary>The type of what it holds: of one item for arrays and lists.</summary>
    public Type ItemType { get; }

    /// <summary>Whether it is an array or a list.</summary>
    public bool IsMany => ItemType != Type;

    /// <summary>Whether it refers to objects or components of the same layout.</summary>
    public bool IsReference =>
        ItemType == typeof(SceneObject) || ItemType.IsSubclassOf(typeof(Component)) || ItemType.IsInterface;

    /// <param name="value">For arrays and lists, an array, which is copied.</param>
    public void Set(object target, object? value)
    {
        if (value is Array items)
            value = Type.IsArray ? items.Clone() : Activator.CreateInstance(Type, items);
        _set(target, value);
    }

    /// <summary>All members of a component type that can be set: public ones, and those that are wired.</summary>
    public static LayoutMember[] Of(Type type) => Known.GetOrAdd(type, static type =>
    {
        var found = new List<LayoutMember>();
        var nullability = new NullabilityInfoContext();
        for (var at = type; at != null && at != typeof(EngineObject); at = at.BaseType)
        {
            foreach (var field in at.GetFields(Own))
            {
                if (!field.IsInitOnly && (field.IsPublic || field.IsDefined(typeof(WiredAttribute))))
                    found.Add(new LayoutMember(field, field.FieldType, nullability.Create(field).WriteState, field.SetValue));
            }

            foreach (var property in at.GetProperties(Own))
            {
                if (property.SetMethod is { } set && property.GetIndexParameters().Length == 0
                    && (set.IsPublic || property.IsDefined(typeof(WiredAttribute))))
                {
                    var invoker = MethodInvoker.Create(set);
                    found.Add(new LayoutMember(
                        property, property.PropertyType, nullability.Create(property).WriteState, (target, value) => invoker.Invoke(target, value)));
                }
            }
        }

        return [.. found.Where(member => !member.Type.IsSubclassOf(typeof(Delegate))).DistinctBy(member => member.Name)];
    });

    /// <summary>The exact name wins, so that "Target" and "m_Target" can be told apart where a type has both.</summary>
    public static LayoutMember? Find(Type type, string name)
    {
        var plain = Plain(name);
        return Array.Find(Of(type), member => member.Name == name) ?? Array.Find(Of(type), member => Plain(member.Name) == plain);
    }

    /// <summary>A name without the marks that fields begin with and without regard to letter case.</summary>
    public static string Plain(string name)
    {
        var start = name.StartsWith("m_", StringComparison.Ordinal) ? 2 : name.StartsWith('_') ? 1 : 0;
        return name[start..].ToLowerInvariant();
    }
}
