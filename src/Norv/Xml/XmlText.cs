using System.Collections.Concurrent;
using System.Reflection;

namespace Norv.Xml;

/// <summary>How the values of one type stand in an attribute or in a simple element.</summary>
internal abstract class XmlText
{
    private static readonly ConcurrentDictionary<Type, XmlText?> Texts = new(XmlTexts.BuiltIn.ToDictionary(text => text.Type, text => (XmlText?)text));

    public abstract Type Type { get; }

    public abstract object? ParseObject(ReadOnlySpan<char> text);

    public abstract string Format(object value);

    /// <summary>The text form of a type, or null for a type that is a record of its own.</summary>
    public static XmlText? Of(Type type) => Texts.GetOrAdd(type, Make);

    private static XmlText? Make(Type type)
    {
        if (type.IsEnum)
            return Make(typeof(XmlEnumText<>), type);
        if (type.IsArray && Of(type.GetElementType()!) is { } item)
            return Make(typeof(XmlListText<>), type.GetElementType()!, item);
        return null;
    }

    private static XmlText Make(Type text, Type argument, params object[] arguments)
    {
        const BindingFlags Constructor = BindingFlags.CreateInstance | BindingFlags.Instance | BindingFlags.Public;
        return (XmlText)Activator.CreateInstance(text.MakeGenericType(argument), Constructor, null, arguments, null)!;
    }
}

internal abstract class XmlText<T> : XmlText
{
    public override Type Type => typeof(T);

    public abstract T Parse(ReadOnlySpan<char> text);

    public override object? ParseObject(ReadOnlySpan<char> text) => Parse(text);
}
