using System.Diagnostics;
using System.Reflection;
using Norv.Network.Protocols;
using Norv.Settings;

namespace Norv.Serialization;

/// <summary>
/// Finds the types that received data may create: messages and their records, rows of game data, and what their
/// fields hold. Anything else stays out of a peer's reach, whatever type code it sends.
/// </summary>
internal static class TypeRegistry
{
    private static readonly string OwnName = typeof(TypeRegistry).Assembly.GetName().Name!;

    public static IReadOnlyList<Type> Collect(ObjectSerializerOptions options)
    {
        var assemblies = FindAssemblies(options.IgnoreAssembly);
        var types = new List<Type>(Reflections.AllowBaseSystemTypes);
        var known = new HashSet<Type>(types);
        foreach (var type in assemblies.SelectMany(assembly => ListTypes(assembly, options.DebugOutput)))
        {
            if (typeof(ProtocolBase).IsAssignableFrom(type) || typeof(ISettingEntry).IsAssignableFrom(type))
                Add(type);
        }
        return types;

        void Add(Type type)
        {
            if (!Reflections.IsSerializable(type) || IsIgnored(type.Namespace, options.IgnoreNamespace) || !known.Add(type))
                return;
            types.Add(type);
            if (type.IsEnum)
                return;
            foreach (var field in Reflections.GetSerializableFields(type))
            {
                var held = field.FieldType;
                while (held.IsArray)
                    held = held.GetElementType()!;
                held = Nullable.GetUnderlyingType(held) ?? held;
                if (held.IsEnum || assemblies.Contains(held.Assembly))
                    Add(held);
            }
        }
    }

    /// <summary>
    /// The program's assemblies that use this library, loaded yet or not; no other can hold a record.
    /// </summary>
    private static HashSet<Assembly> FindAssemblies(IReadOnlyList<string> ignored)
    {
        var found = new HashSet<Assembly>();
        var seen = new HashSet<string>();
        var waiting = new Queue<Assembly>(AppDomain.CurrentDomain.GetAssemblies());
        if (Assembly.GetEntryAssembly() is { } entry)
            waiting.Enqueue(entry);
        while (waiting.TryDequeue(out var assembly))
        {
            if (assembly.IsDynamic || IsIgnored(assembly.FullName, ignored) || found.Contains(assembly))
                continue;
            var references = assembly.GetReferencedAssemblies();
            if (assembly.GetName().Name != OwnName && references.All(reference => reference.Name != OwnName))
                continue;
            found.Add(assembly);
            foreach (var reference in references)
            {
                if (!IsIgnored(reference.FullName, ignored) && seen.Add(reference.FullName) && Load(reference) is { } loaded)
                    waiting.Enqueue(loaded);
            }
        }
        return found;
    }

    private static Assembly? Load(AssemblyName name)
    {
        try
        {
            return Assembly.Load(name);
        }
        catch (Exception error) when (error is IOException or BadImageFormatException)
        {
            Trace.WriteLine($"GetAssemblies load reference '{name}' fail: {error.Message}");
            return null;
        }
    }

    private static Type[] ListTypes(Assembly assembly, Action<string>? debugOutput)
    {
        try
        {
            return assembly.GetTypes();
        }
        catch (ReflectionTypeLoadException error)
        {
            debugOutput?.Invoke($"Load serializeable types from assembly '{assembly.FullName}' fail: {error.Message}");
            return [];
        }
    }

    private static bool IsIgnored(string? name, IReadOnlyList<string> beginnings) =>
        name != null && beginnings.Any(beginning => name.StartsWith(beginning, StringComparison.Ordinal));
}
