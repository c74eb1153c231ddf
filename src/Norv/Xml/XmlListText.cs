/*
 * Parses in two passes over the same split, the first counting the items so that the second fills
 * an array of exact size.
 */
using System.Buffers;

namespace Norv.Xml;

/// <summary>An array in one attribute: its items, separated by blanks.</summary>
internal sealed class XmlListText<T>(XmlText<T> item) : XmlText<T[]>
{
    private static readonly SearchValues<char> Blanks = SearchValues.Create(" \t\r\n");

    public override T[] Parse(ReadOnlySpan<char> text)
    {
        var count = 0;
        // Neighbouring blanks give empty ranges, which don't count: " 1  2 " holds two items, and
        // a blank text gives an empty array.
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

    /// <summary>
    /// An item's text must hold no blank itself, or Parse would split it.
    /// </summary>
    public override string Format(object value) => string.Join(' ', ((T[])value).Select(one => item.Format(one!)));
}
