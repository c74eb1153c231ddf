/*
 * Draws the text from a kept list of glyph quads, so most of the work is done only when something
 * changes. Draw rebuilds the list when Redraw has marked it old, the box has another size or a new
 * scale has settled; BuildQuads then has AddQuads turn the layout's lines into pictures from
 * GlyphBook. Quads stand relative to the box's top left corner, and the text's own colours are
 * applied at each draw, so neither moving nor recolouring needs a rebuild.
 */
using System.Numerics;

namespace Vyr.Engine;

public sealed partial class Text
{
    private readonly List<GlyphQuad> _quads = [];
    private bool _quadsAreOld = true;
    private float _quadScale;
    /// <summary>
    /// The scale of the previous Draw, where _quadScale is that of the last build.
    /// </summary>
    private float _lastScale;
    private Vector2 _quadBox;

    protected internal override void Draw(Painter painter)
    {
        if (_content.Length == 0 || Object.Box is not { } box)
            return;
        var rect = box.Rect;
        var scale = painter.PixelScale;
        // While a window grows or shrinks, its letters are stretched; they are made anew once it rests.
        var rests = scale == _lastScale || _quadScale == 0;
        _lastScale = scale;
        if (_quadsAreOld || _quadBox != rect.Size || (scale != _quadScale && rests))
            BuildQuads(rect.Size, scale);
        var origin = painter.Snap(new Vector2(rect.Min.X, rect.Max.Y));
        foreach (var quad in _quads)
            Draw(painter, quad, origin);
    }

    private void Draw(Painter painter, in GlyphQuad quad, Vector2 origin)
    {
        // Outlines, emoji and words coloured by marks take only the alpha of Color: they fade with
        // it but keep their hues.
        var color = quad.IsOutline ? OutlineColor with { A = OutlineColor.A * Color.A } * Tint
            : quad.HasColors ? Tint with { A = Tint.A * Color.A }
            : quad.Tint is { } own ? own with { A = own.A * Color.A } * Tint
            : ShownColor;
        var source = new Rect(0, 0, quad.Picture.Width, quad.Picture.Height);
        var target = new Rect(origin + quad.Target.Min, quad.Target.Size);
        if (_gradient == null || quad.IsOutline || quad.HasColors)
        {
            painter.Draw(quad.Picture, source, target, color);
            return;
        }

        if (_gradient.ReplacesColor)
            color = Tint with { A = color.A };

        // The middle colour needs corners of its own, unless the glyph lies on one side of it.
        var (top, bottom) = (quad.TopShare, quad.BottomShare);
        if (top < 0.5f && bottom > 0.5f)
        {
            // How far down the glyph the middle colour lies: for shares 0.2 to 1.0 it is 0.3 / 0.8
            // = 0.375.
            var cut = (0.5f - top) / (bottom - top);
            DrawShaded(painter, quad.Picture, target, 0, cut, color * _gradient.At(top), color * _gradient.Middle);
            DrawShaded(painter, quad.Picture, target, cut, 1, color * _gradient.Middle, color * _gradient.At(bottom));
        }
        else
        {
            DrawShaded(painter, quad.Picture, target, 0, 1, color * _gradient.At(top), color * _gradient.At(bottom));
        }
    }

    /// <summary>Draws the part between two shares of the way down.</summary>
    private static void DrawShaded(Painter painter, Picture picture, Rect target, float from, float to, Color top, Color bottom)
    {
        var (left, right) = (target.Min.X, target.Max.X);
        // Y grows upwards in the target but downwards in the picture.
        var (upper, lower) = (target.Max.Y - target.Height * from, target.Max.Y - target.Height * to);
        var (pixelTop, pixelBottom, width) = (picture.Height * from, picture.Height * to, picture.Width);
        var a = new Vertex(new Vector2(left, upper), new Vector2(0, pixelTop), top);
        var b = new Vertex(new Vector2(right, upper), new Vector2(width, pixelTop), top);
        var c = new Vertex(new Vector2(right, lower), new Vector2(width, pixelBottom), bottom);
        var d = new Vertex(new Vector2(left, lower), new Vector2(0, pixelBottom), bottom);
        painter.Draw(picture, [a, b, c, a, c, d]);
    }

    private void Redraw() => _quadsAreOld = true;

    private void BuildQuads(Vector2 box, float scale)
    {
        _quads.Clear();
        _quadsAreOld = false;
        (_quadScale, _quadBox) = (scale, box);
        // Must come before AddQuads, since reading Layout also sets _layoutSize, the size of the
        // glyphs there.
        var layout = Layout;
        // Outlines come first, so that none covers a neighbour's letter.
        if (_outlineWidth > 0)
            AddQuads(layout, box, scale, isOutline: true);
        AddQuads(layout, box, scale, isOutline: false);
    }

    private void AddQuads(TextLayout layout, Vector2 box, float scale, bool isOutline)
    {
        var size = _layoutSize;
        var face = FontBook.MainFace(_font);
        var lineHeight = (face.Ascent + face.Descent) * size * _lineSpacing;
        // From the box's top to the first base line. Extra line spacing is halved above and below:
        // a natural 30 at spacing 1.2 gives 36, so 3 go on top.
        var down = TopOf(layout, box.Y) + (lineHeight - (face.Ascent + face.Descent) * size) / 2 + face.Ascent * size;
        var pixelSize = size * scale;
        var steps = pixelSize < 40 ? GlyphBook.StepsPerPixel : 1;
        foreach (var line in layout.Lines)
        {
            // Only this copy is rounded; down stays exact, so errors do not add up over the lines.
            var baseLine = MathF.Round(down * scale);
            var start = LeftOf(line, box.X);
            for (var i = line.FirstGlyph; i < line.EndGlyph; i++)
            {
                var glyph = layout.Glyphs[i];
                // Accents that are letters of their own stand over the one before, and have no width.
                if ((glyph.Advance <= 0 && glyph.Glyph == 0) || glyph.Index >= _shownLength)
                    continue;
                var place = glyph.Advance > 0 ? glyph.X : PlaceAccent(layout, i, size);
                // X runs on through all lines, so the line's first X is taken off. With four
                // steps, 10.3 pixels become 41 quarters: pixel 10, step 1. Floor keeps steps from
                // being negative: -1 gives pixel -1, step 3.
                var across = MathF.Round((start + place - layout.Glyphs[line.FirstGlyph].X) * scale * steps);
                var pixel = MathF.Floor(across / steps);
                var step = (int)(across - pixel * steps) * (GlyphBook.StepsPerPixel / steps);
                var (picture, corner, hasColors) = GlyphBook.Get(glyph.Face, glyph.Glyph, pixelSize, isOutline ? _outlineWidth * scale : 0, _isItalic, step);
                if (picture == null)
                    continue;
                var (left, top) = (pixel + corner.X, baseLine + corner.Y);
                // Back in design units, so that kept quads stretch with a changing scale; y is
                // negated because the corner counts it downwards.
                var target = new Rect(left / scale, -(top + picture.Height) / scale, picture.Width / scale, picture.Height / scale);
                // The gradient runs from the height of capitals to the base line.
                var capital = 0.72f * pixelSize;
                // With capitals of 36 pixels, a top 27 above the base line gives 0.25 and a foot 9
                // below it 1.25, which At treats as 1.
                _quads.Add(new GlyphQuad(picture, target, glyph.Tint, isOutline, hasColors, 1 + corner.Y / capital, 1 + (corner.Y + picture.Height) / capital));
            }

            down += lineHeight;
        }
    }

    /// <summary>
    /// Centres a loose accent on the nearest earlier glyph with a width, so stacked accents share
    /// one letter. Letter at 10, 12 wide, middle 0.1 at size 20: 10 + 6 - 2 = 14.
    /// </summary>
    private static float PlaceAccent(TextLayout layout, int index, float size)
    {
        var accent = layout.Glyphs[index];
        var letter = index;
        while (letter > 0 && layout.Glyphs[letter].Advance <= 0)
            letter--;
        return accent.Face.LooseMiddleOf(accent.Glyph) is { } middle
            ? layout.Glyphs[letter].X + layout.Glyphs[letter].Advance / 2 - middle * size
            : accent.X;
    }

    /// <summary>How far the first line's top lies below the box's.</summary>
    private float TopOf(TextLayout layout, float height) => ((int)_align / 3) switch
    {
        0 => 0,
        1 => (height - layout.Height) / 2,
        _ => height - layout.Height,
    };

    /// <summary>
    /// Relies on the order of TextAlign, rows of three: the remainder is the column, the quotient
    /// in TopOf the row. BottomRight, 8, gives 2 for both.
    /// </summary>
    private float LeftOf(TextLine line, float width) => ((int)_align % 3) switch
    {
        0 => 0,
        1 => (width - line.Width) / 2,
        _ => width - line.Width,
    };

    private readonly record struct GlyphQuad(Picture Picture, Rect Target, Color? Tint, bool IsOutline, bool HasColors, float TopShare, float BottomShare);
}
