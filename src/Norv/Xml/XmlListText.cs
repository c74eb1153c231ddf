namespace Norv.Xml;

/// <summary>An array in one attribute: its items, separated by blanks.</summary>
internal sealed class XmlListText<T>(XmlText<T> item) : XmlText<T[]>
{
    private const string Blanks = " \t\r\n";

    public override T[] Parse(ReadOnlySpan<char> text)
    {
        var items = new List<T>();
        while (!(text = text.TrimStart(Blanks)).IsEmpty)
        {
            var length = text.IndexOfAny(Blanks) is var end and >= 0 ? end : text.Length;
            items.Add(item.Parse(text[..length]));
            text = text[length..];
        }
        return items.ToArray();
    }

    public override string Format(object value) => string.Join(' ', ((T[])value).Select(one => item.Format(one!)));
}
