/*
 * Turns raw document text into the value that a caller sees. Decode serves texts, and those
 * attribute values that can't be taken in place; it normalizes the line ends, then puts what
 * Resolve gives in place of each reference. The result of a reference is not looked at again, so
 * &amp;lt; becomes the four characters &lt; and no sign.
 */
using System.Globalization;
using System.Text;
using System.Xml;

namespace Norv.Xml;

internal ref partial struct XmlScanner
{
    /// <summary>Replaces references, and line ends as the XML rules say: by a line feed in a text, by blanks in an attribute.</summary>
    private readonly ReadOnlySpan<char> Decode(ReadOnlySpan<char> raw, bool isAttribute)
    {
        if (raw.IndexOfAny(Illegal) >= 0)
            throw Error("There is a character that XML does not allow.");
        // Line ends go before references, so that a carriage return written as &#13; stays one.
        var lines = NormalizeLines(raw);
        var text = new StringBuilder(lines.Length);
        for (var i = 0; i < lines.Length; i++)
        {
            if (lines[i] == '&')
            {
                var length = lines[i..].IndexOf(';');
                if (length < 0)
                    throw Error("A reference does not end. For the sign & itself, write &amp;.");
                text.Append(Resolve(lines.Slice(i + 1, length - 1)));
                // Moves to the semicolon, which the loop then passes. In a&lt;b, i is 1 and length
                // is 3; the name is the 2 letters from 2 on, and i becomes 4.
                i += length;
            }
            else
            {
                text.Append(isAttribute && lines[i] is '\n' or '\t' ? ' ' : lines[i]);
            }
        }
        return text.ToString();
    }

    /// <summary>XML knows no other line ends than these; U+2028 and its like are letters.</summary>
    private static ReadOnlySpan<char> NormalizeLines(ReadOnlySpan<char> text) =>
        text.Contains('\r') ? text.ToString().Replace("\r\n", "\n").Replace('\r', '\n') : text;

    private readonly string Resolve(ReadOnlySpan<char> reference)
    {
        switch (reference)
        {
            case "lt":
                return "<";
            case "gt":
                return ">";
            case "amp":
                return "&";
            case "quot":
                return "\"";
            case "apos":
                return "'";
        }
        // #x41 and #65 both give A. Rune.IsValid refuses surrogates, codes above 10FFFF and the
        // negative numbers that eight hex digits can make; IsXmlChar refuses a code such as 1.
        var isHexadecimal = reference.StartsWith("#x");
        if (reference.StartsWith("#")
            && int.TryParse(
                reference[(isHexadecimal ? 2 : 1)..],
                isHexadecimal ? NumberStyles.AllowHexSpecifier : NumberStyles.None,
                CultureInfo.InvariantCulture,
                out var code)
            && Rune.IsValid(code)
            && (code > char.MaxValue || XmlConvert.IsXmlChar((char)code)))
            return new Rune(code).ToString();
        throw Error($"The reference &{reference}; is unknown. For the sign & itself, write &amp;.");
    }
}
