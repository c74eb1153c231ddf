using Norv.Serialization.Formatters;

namespace Norv.Serialization;

/// <summary>Knows which types a type code can name, and the formatter of each type.</summary>
public interface ITypeResolver
{
    /// <summary>Every type that can be read back.</summary>
    IEnumerable<Type> Types { get; }

    IFormatter ResolveFormatter(Type type);

    /// <summary>The formatter of the type that the code names, or none.</summary>
    IFormatter? ResolveFormatter(uint typeCode);

    /// <summary>One line for each formatter made so far: its code and its type.</summary>
    string DumpCachedFormatter();
}
