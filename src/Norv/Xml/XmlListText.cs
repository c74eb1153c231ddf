using System.Buffers;

namespace Norv.Xml;

/// <summary>An array in one attribute: its items, separated by blanks.</summary>
internal sealed class XmlListText<T>(XmlText<T> item) : XmlText<T[]>
{
    private static readonly SearchValues<char> Blanks = SearchValues.Create(" \t\r\n");

    public override T[] Parse(ReadOnlySpan<char> text)
    {
        try
        {
            return ParseItems(text);
        }
        catch (FormatException) when (SplitByOtherSigns(text) is [_, _, ..] items)
        {
            throw new FormatException($"'{text}' can't be read. Write it with blanks: {string.Join(' ', items)}.");
        }
    }

    public override string Format(object value) => string.Join(' ', ((T[])value).Select(one => item.Format(one!)));

    /// <summary>Nothing if blanks part the items already: then a comma stands within a number.</summary>
    private static string[] SplitByOtherSigns(ReadOnlySpan<char> text)
    {
        var items = text.ToString().Split([',', '/'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        return Array.Exists(items, item => item.AsSpan().ContainsAny(Blanks)) ? [] : items;
    }

    private T[] ParseItems(ReadOnlySpan<char> text)
    {
        var count = 0;
        foreach (var range in text.SplitAny(Blanks))
            count += text[range].IsEmpty ? 0 : 1;
        var items = new T[count];
        count = 0;
        foreach (var range in text.SplitAny(Blanks))
        {
            if (!text[range].IsEmpty)
                items[count++] = item.Parse(text[range]);
        }
        return items;
    }
}
