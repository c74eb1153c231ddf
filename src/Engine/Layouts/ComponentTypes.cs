using System.Reflection;

namespace Vyr.Engine;

/// <summary>
/// The component types that layouts may name. Only what was registered can be made, whatever a downloaded layout says.
/// </summary>
public static class ComponentTypes
{
    private static readonly Dictionary<string, Type> Known = [];
    private static readonly HashSet<string> Ambiguous = [];
    private static readonly Queue<Assembly> Unread = new([typeof(Component).Assembly]);
    private static readonly Lock Gate = new();

    /// <summary>
    /// Registers all components of an assembly that can be made without arguments. They are looked up with the first layout:
    /// that takes a while, and programs register before they open their window.
    /// </summary>
    public static void Register(Assembly assembly)
    {
        lock (Gate)
            Unread.Enqueue(assembly);
    }

    private static void Read(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            if (!type.IsSubclassOf(typeof(Component)) || type.IsAbstract || type.GetConstructor(Type.EmptyTypes) == null)
                continue;
            var fullName = type.FullName!.Replace('+', '.');
            Known[fullName] = type;
            AddShort(type.Name, type);
            if (type.IsNested)
                AddShort(fullName[(type.Namespace!.Length + 1)..], type);
        }
    }

    private static void AddShort(string name, Type type)
    {
        if (!Known.TryAdd(name, type) && Known[name] != type)
            Ambiguous.Add(name);
    }

    internal static Type[] All
    {
        get
        {
            lock (Gate)
            {
                ReadNew();
                return [.. Known.Values.Distinct()];
            }
        }
    }

    private static void ReadNew()
    {
        while (Unread.TryDequeue(out var assembly))
            Read(assembly);
    }

    /// <summary>The type of a class name; says why there is none.</summary>
    internal static Type? Find(string name, out string reason)
    {
        lock (Gate)
        {
            ReadNew();
            reason = Ambiguous.Contains(name)
                ? $"Several components are called {name}; write the name with its namespace."
                : $"There is no component {name}.";
            return Ambiguous.Contains(name) ? null : Known.GetValueOrDefault(name);
        }
    }
}
