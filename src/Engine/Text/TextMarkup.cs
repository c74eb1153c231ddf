using System.Text;

namespace Vyr.Engine;

/// <summary>Takes <c>&lt;color=#RRGGBB&gt;…&lt;/color&gt;</c> out of a text. Anything else in angle brackets is text.</summary>
public static class TextMarkup
{
    private const string Close = "</color>";
    private const string Open = "<color=";

    /// <summary>The text as it is read, without marks.</summary>
    public static string Strip(string text) => Read(text, null);

    /// <summary>Makes a text from outside safe to put into one with markup: it shows exactly as written.</summary>
    public static string Escape(string text) =>
        // A zero-width joiner breaks the mark and is never seen.
        text.Replace("<color", "<\u2060color").Replace("</color", "<\u2060/color");

    /// <summary>The text without marks; the colour that each mark sets is noted with the index at which it begins.</summary>
    internal static string Read(string text, List<(int Index, Color? Color)>? marks)
    {
        if (!text.Contains('<'))
            return text;
        var plain = new StringBuilder(text.Length);
        var open = new Stack<Color>();
        for (var i = 0; i < text.Length; i++)
        {
            var rest = text.AsSpan(i);
            if (rest.StartsWith(Close) && open.TryPop(out _))
            {
                marks?.Add((plain.Length, open.TryPeek(out var outer) ? outer : null));
                i += Close.Length - 1;
            }
            else if (rest.StartsWith(Open)
                && rest.IndexOf('>') is > 0 and var end
                && Color.TryParse(rest[Open.Length..end].Trim('"').ToString(), out var color))
            {
                open.Push(color);
                marks?.Add((plain.Length, color));
                i += end;
            }
            else
            {
                plain.Append(text[i]);
            }
        }

        return plain.ToString();
    }
}
