using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// Writes into its box. Measuring needs no window: <see cref="PreferredWidth"/> is the width without wrapping,
/// <see cref="PreferredHeight"/> the height at the box's present width.
/// </summary>
public sealed partial class Text : Graphic, IPreferredSize
{
    private string _content = "";
    private TextFont _font;
    private float _fontSize = 24;
    private float _smallestSize;
    private float _lineSpacing = 1;
    private float _letterSpacing;
    private TextAlign _align = TextAlign.Center;
    private bool _wrap = true;
    private bool _hasMarkup = true;
    private bool _isItalic;
    private float _outlineWidth;
    private int _shownLength = int.MaxValue;
    private TextGradient? _gradient;
    private TextLayout? _layout;
    private float _layoutWidth;
    private float _layoutSize;
    private Vector2 _fittedBox;
    private float _fittedSize;

    public Text()
    {
        IsPointerTarget = false;
    }

    public string Content
    {
        get => _content;
        set => Set(ref _content, value ?? "");
    }

    /// <summary>How many characters the text has without its marks.</summary>
    public int Length => Layout.Plain.Length;

    /// <summary>Only so many characters are drawn, each where it stands in the whole text: for words that are typed out.</summary>
    public int ShownLength
    {
        get => _shownLength;
        set => SetLook(ref _shownLength, value);
    }

    public TextFont Font
    {
        get => _font;
        set => Set(ref _font, value);
    }

    /// <summary>In design units.</summary>
    public float FontSize
    {
        get => _fontSize;
        set => Set(ref _fontSize, value);
    }

    /// <summary>Lets a text that is too long for its box shrink, to this size at the most. 0: it never shrinks.</summary>
    public float SmallestSize
    {
        get => _smallestSize;
        set => Set(ref _smallestSize, value);
    }

    /// <summary>The distance of lines, as a share of the font's own.</summary>
    public float LineSpacing
    {
        get => _lineSpacing;
        set => Set(ref _lineSpacing, value);
    }

    /// <summary>Added between letters, in design units.</summary>
    public float LetterSpacing
    {
        get => _letterSpacing;
        set => Set(ref _letterSpacing, value);
    }

    public TextAlign Align
    {
        get => _align;
        set => SetLook(ref _align, value);
    }

    /// <summary>Whether lines end at the box's edge. Without it, only line breaks in the text end them.</summary>
    public bool Wrap
    {
        get => _wrap;
        set => Set(ref _wrap, value);
    }

    /// <summary>Whether <c>&lt;color=#RRGGBB&gt;…&lt;/color&gt;</c> colours words. Switch it off where players wrote the text.</summary>
    public bool HasMarkup
    {
        get => _hasMarkup;
        set => Set(ref _hasMarkup, value);
    }

    public bool IsItalic
    {
        get => _isItalic;
        set => SetLook(ref _isItalic, value);
    }

    /// <summary>The width of the line around each letter, in design units; 0 for none.</summary>
    public float OutlineWidth
    {
        get => _outlineWidth;
        set => SetLook(ref _outlineWidth, value);
    }

    public Color OutlineColor { get; set; } = Color.Black;

    public TextGradient? Gradient
    {
        get => _gradient;
        set => SetLook(ref _gradient, value);
    }

    /// <summary>The width that the text takes without wrapping.</summary>
    public float PreferredWidth => MathF.Ceiling(Lay(_fontSize, float.PositiveInfinity).Width);

    /// <summary>The height that the text takes at the box's present width.</summary>
    public float PreferredHeight => HeightAt(Object.Box?.Size.X ?? float.PositiveInfinity);

    public Vector2 PreferredSize => new(PreferredWidth, PreferredHeight);

    /// <summary>The height that the text takes at a width.</summary>
    public float HeightAt(float width) => MathF.Ceiling(Lay(_fontSize, _wrap ? width : float.PositiveInfinity).Height);

    /// <summary>The size in which the text is written: smaller than asked for where it had to shrink.</summary>
    public float ShownSize
    {
        get
        {
            var box = Object.Box?.Size ?? default;
            if (_smallestSize <= 0 || _smallestSize >= _fontSize)
                return _fontSize;
            if (_fittedSize > 0 && _fittedBox == box)
                return _fittedSize;
            _fittedBox = box;
            return _fittedSize = Fit(box);
        }
    }

    private TextLayout Layout => Lay(ShownSize, _wrap ? Object.Box?.Size.X ?? 0 : float.PositiveInfinity);

    private float Fit(Vector2 box)
    {
        for (var size = _fontSize; size > _smallestSize; size--)
        {
            var layout = Lay(size, _wrap ? box.X : float.PositiveInfinity);
            if (layout.Width <= box.X + 0.5f && layout.Height <= box.Y + 0.5f)
                return size;
        }

        return _smallestSize;
    }

    private TextLayout Lay(float size, float wrapWidth)
    {
        // Most texts fit without wrapping, and are then right for every width above their own.
        if (_layout != null && _layoutSize == size
            && (_layoutWidth == wrapWidth || (float.IsPositiveInfinity(_layoutWidth) && _layout.Width <= wrapWidth)))
            return _layout;
        var style = new TextStyle(_font, size, _lineSpacing, _letterSpacing, _hasMarkup);
        (_layoutSize, _layoutWidth) = (size, float.PositiveInfinity);
        _layout = new TextLayout(_content, style, float.PositiveInfinity);
        if (_layout.Width > wrapWidth)
        {
            _layoutWidth = wrapWidth;
            _layout = new TextLayout(_content, style, wrapWidth);
        }

        return _layout;
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _layout = null;
        _fittedSize = 0;
        Redraw();
        Arranging.Touch();
    }

    private void SetLook<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Redraw();
    }
}
