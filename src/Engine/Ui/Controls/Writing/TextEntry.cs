using System.Globalization;

namespace Vyr.Engine;

/// <summary>A text under someone's hands: its words, the caret and what is selected. Indexes count UTF-16 units.</summary>
public sealed class TextEntry
{
    private string _text = "";
    private int _limit;

    /// <summary>The most UTF-16 units that fit in; 0 for any number.</summary>
    public int Limit
    {
        get => _limit;
        set
        {
            _limit = value;
            Text = _text;
        }
    }

    public bool TakesLines { get; set; }

    /// <summary>The characters that can be entered; nothing for all.</summary>
    public string? Allowed { get; set; }

    public string Text
    {
        get => _text;
        set
        {
            _text = Cut(value, Limit > 0 ? Limit : int.MaxValue);
            (Caret, Anchor) = (Math.Min(Caret, _text.Length), Math.Min(Anchor, _text.Length));
        }
    }

    public int Caret { get; private set; }

    /// <summary>The other end of what is selected.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);

    public int End => Math.Max(Caret, Anchor);

    public string Selected => _text[Start..End];

    /// <summary>Puts text in the place of what is selected, as much of it as fits.</summary>
    public void Insert(string text)
    {
        text = text.ReplaceLineEndings("\n");
        // Words that were parted stay so.
        if (!TakesLines)
            text = text.Trim('\n', '\t').Replace('\n', ' ');
        text = string.Concat(text.Replace('\t', ' ').Where(Takes));
        var rest = _text.Length - (End - Start);
        text = Cut(text, Limit > 0 ? Math.Max(Limit - rest, 0) : int.MaxValue);
        var start = Start;
        _text = _text[..start] + text + _text[End..];
        Caret = Anchor = start + text.Length;
    }

    /// <summary>Removes what is selected, or else a character or word before (-1) or after (1) the caret.</summary>
    public void Delete(int direction, bool isWord = false)
    {
        if (Caret == Anchor)
            Anchor = isWord ? WordFrom(Caret, direction) : Next(Caret, direction);
        Insert("");
    }

    public void MoveTo(int index, bool selects = false)
    {
        Caret = Math.Clamp(index, 0, _text.Length);
        if (!selects)
            Anchor = Caret;
    }

    /// <summary>Moves by a character or word; out of a selection, it first goes to that one's end.</summary>
    public void Move(int direction, bool isWord, bool selects)
    {
        if (Caret != Anchor && !selects && !isWord)
            MoveTo(direction < 0 ? Start : End);
        else
            MoveTo(isWord ? WordFrom(Caret, direction) : Next(Caret, direction), selects);
    }

    public void Select(int from, int to)
    {
        MoveTo(from);
        MoveTo(to, selects: true);
    }

    public void SelectWordAt(int index)
    {
        var end = index < _text.Length ? WordFrom(index, 1) : index;
        Select(WordFrom(end, -1), end);
    }

    private bool Takes(char c) =>
        c == '\n' ? TakesLines : !char.IsControl(c) && (Allowed == null || Allowed.Contains(c, StringComparison.Ordinal));

    /// <summary>The nearest place between what the reader takes as characters.</summary>
    private int Next(int index, int direction)
    {
        if (direction > 0)
            return index < _text.Length ? index + StringInfo.GetNextTextElementLength(_text, index) : index;
        var before = 0;
        for (var at = 0; at < index; at += StringInfo.GetNextTextElementLength(_text, at))
            before = at;
        return before;
    }

    private int WordFrom(int index, int direction)
    {
        var step = direction < 0 ? -1 : 0;
        // First over what parts words, then over the word itself.
        foreach (var isWord in (ReadOnlySpan<bool>)[false, true])
        {
            while (index + step >= 0 && index + step < _text.Length && char.IsLetterOrDigit(_text[index + step]) == isWord)
                index += direction;
        }

        return index;
    }

    /// <summary>Shortens a text without parting a pair of units that make one character.</summary>
    private static string Cut(string text, int length)
    {
        if (text.Length <= length)
            return text;
        return text[..(length > 0 && char.IsHighSurrogate(text[length - 1]) ? length - 1 : length)];
    }
}
