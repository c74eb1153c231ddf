using System.Reflection;
using System.Xml.Serialization;

namespace Norv.Xml;

/// <summary>
/// The members of an enum and their texts. Its values are boxed once, so that the code is the same for every enum: game data
/// have a hundred, and each would have it compiled anew while the player waits for the title.
/// </summary>
internal sealed class XmlEnumMembers
{
    private readonly Type _type;
    private readonly bool _isFlags;
    private readonly Dictionary<string, object>.AlternateLookup<ReadOnlySpan<char>> _members = new Dictionary<string, object>().GetAlternateLookup<ReadOnlySpan<char>>();
    private readonly Dictionary<object, string> _texts = [];

    public XmlEnumMembers(Type type)
    {
        _type = type;
        _isFlags = type.IsDefined(typeof(FlagsAttribute), false);
        var fields = type.GetFields(BindingFlags.Public | BindingFlags.Static);
        var members = Array.ConvertAll(fields, field => field.GetValue(null)!);
        for (var i = 0; i < fields.Length; i++)
        {
            var text = fields[i].GetCustomAttribute<XmlEnumAttribute>()?.Name ?? fields[i].Name;
            _members[text] = members[i];
            _texts.TryAdd(members[i], text);
        }

        // A member's name serves too where no other member has it as its text.
        for (var i = 0; i < fields.Length; i++)
            _members.TryAdd(fields[i].Name, members[i]);
    }

    public object Parse(ReadOnlySpan<char> text)
    {
        if (_members.TryGetValue(text, out var member))
            return member;
        if (!_isFlags || !text.Contains(' '))
            throw new FormatException($"'{text}' is none of {string.Join(", ", _type.GetEnumNames())}.");
        return Enum.Parse(_type, string.Join(',', text.ToString().Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(part => Parse(part).ToString())));
    }

    public string Format(object value)
    {
        if (_texts.TryGetValue(value, out var text))
            return text;
        var members = value.ToString()!.Split(", ");
        if (members.Length == 1)
            throw new FormatException($"'{value}' is not a valid value for {_type.Name}.");
        return string.Join(' ', members.Select(member => _texts[Enum.Parse(_type, member)]));
    }
}
