using System.Text;

namespace Vyr.Engine;

/// <summary>A text broken into lines, in design units. Needs neither window nor GPU.</summary>
internal sealed class TextLayout
{
    // These never begin a line, nor do accents that are letters of their own.
    private const string Closing = "、。，．！？；：）」』】》〉…,.!?;:)]}%”’";

    private readonly List<PlacedGlyph> _glyphs = [];
    private readonly List<TextLine> _lines = [];
    private readonly List<(int Index, Color? Color)> _marks = [];
    private readonly TextStyle _style;

    public TextLayout(string text, TextStyle style, float wrapWidth)
    {
        _style = style;
        Plain = style.HasMarkup ? TextMarkup.Read(text, _marks) : text;
        Place();
        BreakLines(wrapWidth);
        foreach (var line in _lines)
            Width = Math.Max(Width, line.Width);
    }

    /// <summary>The text as it is read, without marks. Indexes count in it.</summary>
    public string Plain { get; }

    public float Width { get; }

    public float Height => _lines.Count * _style.LineHeight;

    public IReadOnlyList<TextLine> Lines => _lines;

    public IReadOnlyList<PlacedGlyph> Glyphs => _glyphs;

    /// <summary>Sets all glyphs on one endless line.</summary>
    private void Place()
    {
        var x = 0f;
        var mark = 0;
        Color? tint = null;
        FontFace? lastFace = null;
        ushort lastGlyph = 0;
        for (var i = 0; i < Plain.Length;)
        {
            for (; mark < _marks.Count && _marks[mark].Index <= i; mark++)
                tint = _marks[mark].Color;
            // A lone half of a pair can come from cut player text; it shows as the replacement sign.
            Rune.DecodeFromUtf16(Plain.AsSpan(i), out var rune, out var length);
            var face = FontBook.FaceOf(_style.Font, rune.Value);
            var isInvisible = IsInvisible(rune);
            var glyph = isInvisible ? (ushort)0 : face.GlyphOf(rune.Value);
            if (face == lastFace)
                x += face.KerningOf(lastGlyph, glyph) * _style.Size;
            var advance = isInvisible ? 0 : face.AdvanceOf(glyph) * _style.Size + _style.LetterSpacing;
            _glyphs.Add(new PlacedGlyph(face, glyph, x, advance, i, tint));
            x += advance;
            (lastFace, lastGlyph) = (face, glyph);
            i += length;
        }
    }

    private void BreakLines(float wrapWidth)
    {
        var first = 0;
        var lastBreak = 0;
        for (var i = 0; i < _glyphs.Count; i++)
        {
            var glyph = _glyphs[i];
            if (Plain[glyph.Index] == '\n')
            {
                AddLine(first, i, glyph.Index + 1);
                first = lastBreak = i + 1;
                continue;
            }

            if (i > first && MayBreakBefore(i))
                lastBreak = i;
            var isBlank = char.IsWhiteSpace(Plain[glyph.Index]);
            // The hundredth lets a text fit a box that was made for exactly this text.
            if (isBlank || i == first || glyph.X + glyph.Advance - _glyphs[first].X <= wrapWidth + 0.01f)
                continue;
            var end = lastBreak > first ? lastBreak : i;
            AddLine(first, end, _glyphs[end].Index);
            first = lastBreak = end;
            i = end - 1;
        }

        AddLine(first, _glyphs.Count, Plain.Length);
    }

    private bool MayBreakBefore(int i)
    {
        var (before, here) = (Plain[_glyphs[i - 1].Index], Plain[_glyphs[i].Index]);
        if (char.IsWhiteSpace(here) || Closing.Contains(here) || _glyphs[i].Advance <= 0)
            return false;
        return before is ' ' or '\t' or '-' or '\u3000' || IsHan(before) || IsHan(here);
    }

    // Han, kana and full-width signs are written without blanks and may break anywhere.
    private static bool IsHan(char c) => c is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF';

    private static bool IsInvisible(Rune rune) => Rune.IsControl(rune) || Rune.GetUnicodeCategory(rune) == System.Globalization.UnicodeCategory.Format;

    private void AddLine(int first, int end, int endIndex)
    {
        var seen = end;
        while (seen > first && char.IsWhiteSpace(Plain[_glyphs[seen - 1].Index]))
            seen--;
        var width = seen > first ? _glyphs[seen - 1].X + _glyphs[seen - 1].Advance - _glyphs[first].X - _style.LetterSpacing : 0;
        _lines.Add(new TextLine(_lines.Count == 0 ? 0 : _lines[^1].EndIndex, endIndex, first, end, Math.Max(width, 0)));
    }
}
