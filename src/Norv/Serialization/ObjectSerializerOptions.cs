namespace Norv.Serialization;

public class ObjectSerializerOptions
{
    private IReadOnlyList<string> _ignoreNamespace = [];
    // The platform holds no records, and not opening its assemblies makes the program start sooner.
    private IReadOnlyList<string> _ignoreAssembly = ["System", "Microsoft", "mscorlib", "netstandard"];

    /// <summary>Beginnings of namespaces whose types are never registered.</summary>
    public IReadOnlyList<string> IgnoreNamespace
    {
        get => _ignoreNamespace;
        set => _ignoreNamespace = value ?? throw new ArgumentNullException(nameof(value));
    }

    /// <summary>Beginnings of assembly names that are never searched for types.</summary>
    public IReadOnlyList<string> IgnoreAssembly
    {
        get => _ignoreAssembly;
        set => _ignoreAssembly = value ?? throw new ArgumentNullException(nameof(value));
    }

    /// <summary>Receives a line for each formatter made and each field written or read. Set it before the serializer is made.</summary>
    public Action<string>? DebugOutput { get; set; }
}
