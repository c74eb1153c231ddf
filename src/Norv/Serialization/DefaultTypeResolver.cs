/*
 * Finds formatters by type or by the 32-bit code that stands for a type in the data. The
 * constructor collects the known types by code and caches the built-in formatters. A lookup by
 * type that misses the cache creates a formatter and stores it under both keys; a lookup by code
 * first turns the code into a type and then takes the same path. Lookups read the caches without a
 * lock, while additions after construction hold _token.
 */
using System.Collections.Concurrent;
using System.Text;
using Norv.Serialization.Formatters;

namespace Norv.Serialization;

/// <summary>Makes the formatter of a type when it is first needed and keeps it.</summary>
public sealed class DefaultTypeResolver : ITypeResolver
{
    private readonly Lock _token = new();
    private readonly ConcurrentDictionary<Type, IFormatter> _typeToFormatter = new();
    private readonly ConcurrentDictionary<uint, IFormatter> _codeToFormatter = new();
    private readonly Dictionary<uint, Type> _codeToType = [];
    private readonly ObjectSerializerOptions _options;

    public IEnumerable<Type> Types { get; }

    public DefaultTypeResolver(ObjectSerializerOptions options)
    {
        ArgumentNullException.ThrowIfNull(options);
        _options = options;
        Types = TypeRegistry.Collect(options);
        // When two types share a code, the first one keeps it.
        foreach (var type in Types)
            _codeToType.TryAdd(Reflections.HashTypeCode(type), type);
        foreach (var formatter in BuiltInFormatters.Create())
            CacheFormatter(formatter);
    }

    public IFormatter ResolveFormatter(Type type)
    {
        ArgumentNullException.ThrowIfNull(type);
        if (_typeToFormatter.TryGetValue(type, out var formatter))
            return formatter;
        // Created outside the lock, so two threads may both make one for the same type; the check
        // below lets the first stored one win.
        formatter = CreateFormatter(type);
        lock (_token)
        {
            // Without this second look, the slower thread would run into the duplicate check in
            // CacheFormatter and throw.
            if (_typeToFormatter.TryGetValue(type, out var faster))
                return faster;
            CacheFormatter(formatter);
        }
        _options.DebugOutput?.Invoke($"CF {type.FullName} {formatter}");
        return formatter;
    }

    public IFormatter? ResolveFormatter(uint typeCode)
    {
        if (_codeToFormatter.TryGetValue(typeCode, out var formatter))
            return formatter;
        // A code without a known type gives null and is not remembered, so the next lookup
        // searches again.
        formatter = FindType(typeCode) is { } type ? ResolveFormatter(type) : null;
        _options.DebugOutput?.Invoke($"CF 0x{typeCode:X8} {formatter}");
        return formatter;
    }

    public string DumpCachedFormatter()
    {
        var text = new StringBuilder();
        foreach (var (code, formatter) in _codeToFormatter)
            text.AppendLine($"0x{code:X8}: {formatter.Type.FullName}");
        return text.ToString();
    }

    private Type? FindType(uint typeCode)
    {
        // The low two bits hold the array depth, 0 to 3, and the rest is the element type's code:
        // 0x1002 has depth 2, so the type at 0x1000 is wrapped twice into T[][].
        var depth = typeCode & 3;
        if (!_codeToType.TryGetValue(typeCode - depth, out var type))
            return null;
        for (; depth > 0; depth--)
            type = type.MakeArrayType();
        return type;
    }

    private IFormatter CreateFormatter(Type type)
    {
        if (type.IsEnum)
            return Make(typeof(EnumFormatter<>), type);
        // Must precede the constructor check, which would reject arrays because they are classes
        // without a parameterless constructor.
        if (type.IsArray)
            return Make(typeof(ArrayFormatter<>), type.GetElementType()!, this);
        // Interfaces count as abstract here; structs need no declared constructor.
        if (type.IsAbstract || type.ContainsGenericParameters || (type.IsClass && type.GetConstructor(Type.EmptyTypes) == null))
            throw new NotSupportedSerializeTypeException(type);
        return Make(typeof(ObjectFormatter<>), type, this, _options);
    }

    private static IFormatter Make(Type formatter, Type argument, params object[] arguments) =>
        (IFormatter)Activator.CreateInstance(formatter.MakeGenericType(argument), arguments)!;

    /// <summary>
    /// Callers hold _token once the resolver is constructed, since the check and the two writes
    /// belong together. The type entry comes last, so whoever finds a formatter by type can also
    /// find it by code.
    /// </summary>
    private void CacheFormatter(IFormatter formatter)
    {
        if (_codeToFormatter.ContainsKey(formatter.TypeCode))
            throw new ArgumentException($"Duplicate formatter of code: '0x{formatter.TypeCode:X8}' ({formatter.Type})");
        _codeToFormatter[formatter.TypeCode] = formatter;
        _typeToFormatter[formatter.Type] = formatter;
    }
}
