using System.Numerics;

namespace Vyr.Engine;

/// <summary>Where characters stand, for carets and selections. Indexes count in the text without marks.</summary>
public sealed partial class Text
{
    /// <summary>The place before a character, at the foot of its line, in the object's own space.</summary>
    public Vector2 PlaceOf(int index)
    {
        var (layout, box) = (Layout, Object.Box?.Rect ?? default);
        var number = 0;
        while (number < layout.Lines.Count - 1 && index >= layout.Lines[number].EndIndex)
            number++;
        var line = layout.Lines[number];
        var x = 0f;
        for (var i = line.FirstGlyph; i < line.EndGlyph && layout.Glyphs[i].Index < index; i++)
            x = layout.Glyphs[i].X + layout.Glyphs[i].Advance - layout.Glyphs[line.FirstGlyph].X;
        return new Vector2(
            box.Min.X + LeftOf(line, box.Width) + x,
            box.Max.Y - TopOf(layout, box.Height) - (number + 1) * LineHeight);
    }

    /// <summary>The index of the gap between characters that is nearest to a place in the object's own space.</summary>
    public int IndexAt(Vector2 place)
    {
        var (layout, box) = (Layout, Object.Box?.Rect ?? default);
        var number = (int)MathF.Floor((box.Max.Y - TopOf(layout, box.Height) - place.Y) / LineHeight);
        var line = layout.Lines[Math.Clamp(number, 0, layout.Lines.Count - 1)];
        var x = place.X - box.Min.X - LeftOf(line, box.Width);
        for (var i = line.FirstGlyph; i < line.EndGlyph; i++)
        {
            var glyph = layout.Glyphs[i];
            // Nobody aims between a letter and its accent, which has no width.
            if (glyph.Advance > 0 && x < glyph.X - layout.Glyphs[line.FirstGlyph].X + glyph.Advance / 2)
                return glyph.Index;
        }

        return line.EndGlyph < layout.Glyphs.Count ? layout.Glyphs[line.EndGlyph].Index : layout.Plain.Length;
    }

    /// <summary>Adds the area that a run of characters covers on each of its lines.</summary>
    internal void AddAreas(int from, int to, List<Rect> areas)
    {
        foreach (var line in Layout.Lines)
        {
            var (start, end) = (Math.Max(from, line.FirstIndex), Math.Min(to, line.EndIndex));
            if (start >= end)
                continue;
            var (left, right) = (PlaceOf(start), PlaceOf(end));
            // The end of a line that wraps counts as the beginning of the next.
            var width = left.Y == right.Y ? right.X - left.X : Math.Max(LeftOf(line, Object.Box!.Size.X) + line.Width + Object.Box.Rect.Min.X - left.X, 0) + LineHeight / 4;
            areas.Add(new Rect(left, new Vector2(width, LineHeight)));
        }
    }

    /// <summary>What the letters of each line cover, in the object's own space, without the air above and below them.</summary>
    internal IEnumerable<Rect> LetterAreas()
    {
        var (layout, box, height) = (Layout, Box.Rect, ShownSize * 0.7f);
        return layout.Lines.Select((line, number) => new Rect(
                box.Min.X + LeftOf(line, box.Width), box.Max.Y - TopOf(layout, box.Height) - (number + 0.5f) * LineHeight - height / 2, line.Width, height))
            .Where(area => area.Width > 0);
    }

    /// <summary>From one line to the next, in design units.</summary>
    public float LineHeight => new TextStyle(_font, ShownSize, _lineSpacing, _letterSpacing, _hasMarkup).LineHeight;
}
