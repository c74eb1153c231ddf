using System.Collections.Concurrent;
using System.Reflection;
using System.Xml;
using System.Xml.Serialization;

namespace Norv.Xml;

/// <summary>How the values of one type stand in an attribute or in a simple element.</summary>
internal sealed record XmlText(Func<string, object> Parse, Func<object, string> Format)
{
    private static readonly ConcurrentDictionary<Type, XmlText?> Texts = new(new Dictionary<Type, XmlText?>
    {
        [typeof(string)] = new(text => text, value => (string)value),
        [typeof(bool)] = For(XmlConvert.ToBoolean, XmlConvert.ToString),
        [typeof(sbyte)] = For(XmlConvert.ToSByte, XmlConvert.ToString),
        [typeof(byte)] = For(XmlConvert.ToByte, XmlConvert.ToString),
        [typeof(short)] = For(XmlConvert.ToInt16, XmlConvert.ToString),
        [typeof(ushort)] = For(XmlConvert.ToUInt16, XmlConvert.ToString),
        [typeof(int)] = For(XmlConvert.ToInt32, XmlConvert.ToString),
        [typeof(uint)] = For(XmlConvert.ToUInt32, XmlConvert.ToString),
        [typeof(long)] = For(XmlConvert.ToInt64, XmlConvert.ToString),
        [typeof(ulong)] = For(XmlConvert.ToUInt64, XmlConvert.ToString),
        [typeof(float)] = For(XmlConvert.ToSingle, XmlConvert.ToString),
        [typeof(double)] = For(XmlConvert.ToDouble, XmlConvert.ToString),
        [typeof(decimal)] = For(XmlConvert.ToDecimal, XmlConvert.ToString),
        [typeof(Guid)] = For(XmlConvert.ToGuid, XmlConvert.ToString),
        [typeof(TimeSpan)] = For(XmlConvert.ToTimeSpan, XmlConvert.ToString),
        [typeof(DateTime)] = For(
            text => XmlConvert.ToDateTime(text, XmlDateTimeSerializationMode.RoundtripKind),
            value => XmlConvert.ToString(value, XmlDateTimeSerializationMode.RoundtripKind)),
    });

    /// <summary>The text form of a type, or null for a type that is a record of its own.</summary>
    public static XmlText? Of(Type type) => Texts.GetOrAdd(type, Make);

    private static XmlText? Make(Type type)
    {
        if (type.IsEnum)
            return OfEnum(type);
        if (type.IsArray && Of(type.GetElementType()!) is { } item)
            return OfList(type.GetElementType()!, item);
        return Nullable.GetUnderlyingType(type) is { } underlying ? Of(underlying) : null;
    }

    private static XmlText For<T>(Func<string, T> parse, Func<T, string> format)
        where T : struct =>
        new(text => parse(text), value => format((T)value));

    private static XmlText OfList(Type itemType, XmlText item) =>
        new(
            text =>
            {
                var texts = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
                var items = Array.CreateInstance(itemType, texts.Length);
                for (var i = 0; i < texts.Length; i++)
                    items.SetValue(item.Parse(texts[i]), i);
                return items;
            },
            value => string.Join(' ', ((Array)value).Cast<object>().Select(item.Format)));

    private static XmlText OfEnum(Type type)
    {
        var members = new Dictionary<string, object>();
        var texts = new Dictionary<object, string>();
        foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            var member = field.GetValue(null)!;
            var text = field.GetCustomAttribute<XmlEnumAttribute>()?.Name ?? field.Name;
            members[text] = member;
            texts.TryAdd(member, text);
        }
        // A member's name serves too where no other member has it as its text.
        foreach (var name in Enum.GetNames(type))
            members.TryAdd(name, Enum.Parse(type, name));

        object Member(string text) =>
            members.GetValueOrDefault(text) ?? throw new FormatException($"'{text}' is not a valid value for {type.Name}.");

        string Text(object member) =>
            texts.GetValueOrDefault(member) ?? throw new FormatException($"'{member}' is not a valid value for {type.Name}.");

        if (!type.IsDefined(typeof(FlagsAttribute), false))
            return new(Member, Text);
        var flags = OfList(type, new(Member, Text));
        return new(
            text => Enum.ToObject(type, ((Array)flags.Parse(text)).Cast<object>().Aggregate(0L, (sum, flag) => sum | Convert.ToInt64(flag))),
            value => texts.GetValueOrDefault(value) ?? flags.Format(value.ToString()!.Split(", ").Select(name => Enum.Parse(type, name)).ToArray()));
    }
}
