using System.Reflection;

namespace Vyr.Engine;

/// <summary>
/// The component types that layouts may name. Only what was registered can be made, whatever a downloaded layout says.
/// </summary>
public static class ComponentTypes
{
    private static readonly Dictionary<string, Type> Known = [];
    private static readonly HashSet<string> Ambiguous = [];
    private static readonly Lock Gate = new();

    static ComponentTypes() => Register(typeof(Component).Assembly);

    /// <summary>Registers all components of an assembly that can be made without arguments.</summary>
    public static void Register(Assembly assembly)
    {
        var types = assembly.GetTypes().Where(type =>
            type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && type.GetConstructor(Type.EmptyTypes) != null);
        lock (Gate)
        {
            foreach (var type in types)
            {
                var fullName = type.FullName!.Replace('+', '.');
                Known[fullName] = type;
                AddShort(type.Name, type);
                if (type.IsNested)
                    AddShort(fullName[(type.Namespace!.Length + 1)..], type);
            }
        }
    }

    private static void AddShort(string name, Type type)
    {
        if (!Known.TryAdd(name, type) && Known[name] != type)
            Ambiguous.Add(name);
    }

    /// <summary>The type of a class name; says why there is none.</summary>
    internal static Type? Find(string name, out string reason)
    {
        lock (Gate)
        {
            reason = Ambiguous.Contains(name)
                ? $"Several components are called {name}; write the name with its namespace."
                : $"There is no component {name}.";
            return Ambiguous.Contains(name) ? null : Known.GetValueOrDefault(name);
        }
    }
}
