using SkiaSharp;

namespace Vyr.Engine;

/// <summary>One font file: which characters it has and how wide they are, in shares of the font size.</summary>
internal sealed class FontFace
{
    private readonly SKFont _measure;
    private readonly Dictionary<int, ushort> _glyphs = [];
    private readonly Dictionary<ushort, float> _advances = [];
    private readonly Dictionary<(ushort, ushort), float> _kerning = [];
    private readonly ushort[] _pair = new ushort[2];

    public FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        // Measured at the size of the design grid, without hinting: widths then grow with the size and nothing moves
        // when the window does.
        _measure = new SKFont(typeface, Math.Max(typeface.UnitsPerEm, 1)) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
        var metrics = _measure.Metrics;
        Ascent = -metrics.Ascent / _measure.Size;
        Descent = metrics.Descent / _measure.Size;
    }

    public SKTypeface Typeface { get; }

    /// <summary>From the base line up to the line's top.</summary>
    public float Ascent { get; }

    /// <summary>From the base line down to the line's foot.</summary>
    public float Descent { get; }

    /// <summary>The character's glyph, or 0.</summary>
    public ushort GlyphOf(int character)
    {
        if (!_glyphs.TryGetValue(character, out var glyph))
            _glyphs[character] = glyph = _measure.GetGlyph(character);
        return glyph;
    }

    public float AdvanceOf(ushort glyph)
    {
        if (!_advances.TryGetValue(glyph, out var advance))
        {
            Span<float> widths = stackalloc float[1];
            _measure.GetGlyphWidths([glyph], widths, [], null);
            _advances[glyph] = advance = widths[0] / _measure.Size;
        }

        return advance;
    }

    /// <summary>
    /// The middle of an accent that the font draws around its origin, since it is to be set over the letter before; nothing
    /// for one that already stands there.
    /// </summary>
    public float? LooseMiddleOf(ushort accent)
    {
        Span<SKRect> bounds = stackalloc SKRect[1];
        _measure.GetGlyphWidths([accent], [], bounds, null);
        return bounds[0].Right > 0.02f * _measure.Size ? bounds[0].MidX / _measure.Size : null;
    }

    /// <summary>How much closer, or further apart, two neighbours stand.</summary>
    public float KerningOf(ushort left, ushort right)
    {
        if (!_kerning.TryGetValue((left, right), out var move))
        {
            (_pair[0], _pair[1]) = (left, right);
            move = Typeface.GetKerningPairAdjustments(_pair) is [var units, ..] ? units / _measure.Size : 0;
            _kerning[(left, right)] = move;
        }

        return move;
    }
}
