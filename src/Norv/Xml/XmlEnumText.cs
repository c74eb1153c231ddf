using System.Reflection;
using System.Xml.Serialization;

namespace Norv.Xml;

/// <summary>A member's mapped text, or its name where it has none. Flags stand side by side, separated by blanks.</summary>
internal sealed class XmlEnumText<T> : XmlText<T>
    where T : struct, Enum
{
    private static readonly bool IsFlags = typeof(T).IsDefined(typeof(FlagsAttribute), false);

    private readonly Dictionary<string, T>.AlternateLookup<ReadOnlySpan<char>> _members = new Dictionary<string, T>().GetAlternateLookup<ReadOnlySpan<char>>();
    private readonly Dictionary<T, string> _texts = [];

    public XmlEnumText()
    {
        foreach (var field in typeof(T).GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            var member = (T)field.GetValue(null)!;
            var text = field.GetCustomAttribute<XmlEnumAttribute>()?.Name ?? field.Name;
            _members[text] = member;
            _texts.TryAdd(member, text);
        }
        // A member's name serves too where no other member has it as its text.
        foreach (var name in Enum.GetNames<T>())
            _members.TryAdd(name, Enum.Parse<T>(name));
    }

    public override T Parse(ReadOnlySpan<char> text)
    {
        if (_members.TryGetValue(text, out var member))
            return member;
        if (!IsFlags || !text.Contains(' '))
            throw new FormatException($"'{text}' is not a valid value for {typeof(T).Name}.");
        return Enum.Parse<T>(string.Join(',', text.ToString().Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(part => Parse(part).ToString())));
    }

    public override string Format(object value)
    {
        if (_texts.TryGetValue((T)value, out var text))
            return text;
        var members = value.ToString()!.Split(", ");
        if (members.Length == 1)
            throw new FormatException($"'{value}' is not a valid value for {typeof(T).Name}.");
        return string.Join(' ', members.Select(member => _texts[Enum.Parse<T>(member)]));
    }
}
