using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace Norv.Serialization;

/// <summary>The wire form of types: which fields travel, in which order, and the code that names a type.</summary>
public static partial class Reflections
{
    private const int MaxArrayDepth = 3;

    private static readonly ConcurrentDictionary<Type, uint> Hashes = new();

    /// <summary>The kinds of the platform that records are made of.</summary>
    public static IReadOnlyList<Type> AllowBaseSystemTypes { get; } =
    [
        typeof(bool), typeof(sbyte), typeof(byte), typeof(short), typeof(ushort), typeof(int), typeof(uint),
        typeof(long), typeof(ulong), typeof(char), typeof(float), typeof(double), typeof(decimal), typeof(string),
        typeof(Guid), typeof(TimeSpan), typeof(DateTime),
    ];

    /// <summary>The hash of the type, or of an array's innermost element, shifted by two; the low bits hold the array depth.</summary>
    public static uint HashTypeCode(Type type)
    {
        var depth = 0u;
        for (; type.IsArray; type = type.GetElementType()!)
        {
            if (++depth > MaxArrayDepth)
                throw new NotSupportedException("Not support for D > 3 Jegged array.");
        }
        return (HashTypeCodeWithoutArrayOffset(type) << 2) | depth;
    }

    public static uint HashTypeCodeWithoutArrayOffset(Type type) => Hashes.GetOrAdd(type, static type =>
    {
        var shape = new StringBuilder();
        AppendNormalizeNullableTypeName(shape, type);
        shape.Append('{');
        foreach (var field in GetSerializableFields(type))
        {
            shape.Append(field.Name).Append(':');
            AppendNormalizeNullableTypeName(shape, field.FieldType);
            shape.Append(',');
        }
        shape.Append('}');
        return BinaryPrimitives.ReadUInt32LittleEndian(MD5.HashData(Encoding.UTF8.GetBytes(shape.ToString())));
    });

    public static void AppendNormalizeNullableTypeName(StringBuilder text, Type type)
    {
        if (type.IsArray)
        {
            AppendNormalizeNullableTypeName(text, type.GetElementType()!);
            text.Append("[]");
        }
        else if (Nullable.GetUnderlyingType(type) is { } underlying)
            text.Append(underlying.FullName).Append('?');
        else
            text.Append(type.FullName);
    }

    /// <summary>Public writable fields: the type's own in declaration order, then those of its base, and so on.</summary>
    public static IReadOnlyList<FieldInfo> GetSerializableFields(Type type)
    {
        ArgumentNullException.ThrowIfNull(type);
        var fields = new List<FieldInfo>();
        for (var level = type; level != null; level = level.BaseType)
        {
            // Reflection promises no order; the tokens follow the source.
            fields.AddRange(level
                .GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
                .Where(IsSerializable)
                .OrderBy(field => field.MetadataToken));
        }
        return fields;
    }

    public static bool IsSerializable(FieldInfo field)
    {
        ArgumentNullException.ThrowIfNull(field);
        return field is { IsPublic: true, IsStatic: false, IsInitOnly: false };
    }

    /// <summary>Whether values of the type can be made from data.</summary>
    public static bool IsSerializable(Type type) =>
        AllowBaseSystemTypes.Contains(type)
        || (type.IsVisible
            && !type.IsGenericType
            && !type.IsAssignableTo(typeof(Attribute))
            && !type.IsAssignableTo(typeof(Exception))
            && (type.IsEnum || (type is { IsClass: true, IsAbstract: false } && type.GetConstructor(Type.EmptyTypes) != null)));
}
