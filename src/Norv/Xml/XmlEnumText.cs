namespace Norv.Xml;

/// <summary>A member's mapped text, or its name where it has none. Flags stand side by side, separated by blanks.</summary>
internal sealed class XmlEnumText<T> : XmlText<T>
    where T : struct, Enum
{
    private readonly XmlEnumMembers _members = new(typeof(T));

    public override T Parse(ReadOnlySpan<char> text) => (T)_members.Parse(text);

    public override object ParseObject(ReadOnlySpan<char> text) => _members.Parse(text);

    public override string Format(object value) => _members.Format(value);
}
