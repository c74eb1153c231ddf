using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// Shows a sprite in its box. Sprites with a border keep its widths and stretch only what lies inside; without a sprite
/// nothing shows. <see cref="Load"/> shows pictures by name.
/// </summary>
public sealed partial class Image : Graphic, IShowsSprite, IPreferredSize
{
    private Sprite? _sprite;

    // Counts what was asked for; a picture that arrives for an older number is dropped.
    private int _request;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            _request++;
            if (_sprite?.Size != value?.Size)
                Arranging.Touch();
            _sprite = value;
        }
    }

    /// <summary>Repeats the sprite at its own size instead of stretching it.</summary>
    public bool IsTiled { get; set; }

    /// <summary>Leaves room at two sides instead of stretching the sprite out of proportion.</summary>
    public bool KeepsAspect { get; set; }

    /// <summary>For bars and clocks: lets only a share of the image show.</summary>
    public FillDirection FillDirection { get; set; }

    /// <summary>The share that shows, from 0 to 1.</summary>
    public float FillAmount { get; set; } = 1;

    /// <summary>Lets the pointer hit only what is at least this opaque. 0: the whole box.</summary>
    public float HitAlpha { get; set; }

    /// <summary>Whether the sprite is simply stretched: neither tiled nor filled, and without a border of its own.</summary>
    public bool IsSimple => !IsTiled && FillDirection == FillDirection.None && (Shown == null || Shown.Border == Vector4.Zero);

    public Vector2 PreferredSize => _sprite?.Size ?? Vector2.Zero;

    /// <summary>What the state of a control shows in place of the sprite.</summary>
    internal Sprite? StateSprite { get; set; }

    private Sprite? Shown => StateSprite ?? _sprite;

    /// <summary>Gives the box the sprite's own size.</summary>
    public void SetNativeSize() => Box.Size = PreferredSize;

    protected internal override bool IsHit(Vector2 point) =>
        Box.Rect.Contains(point) && (HitAlpha <= 0 || AlphaAt(point) >= HitAlpha);

    /// <summary>How opaque the sprite is at a point of the object's own space.</summary>
    internal float AlphaAt(Vector2 point)
    {
        var area = Area;
        if (Shown is not { } sprite || !area.Contains(point))
            return 0;
        var share = (point - area.Min) / area.Size;
        var x = (int)(sprite.Source.Min.X + share.X * sprite.Source.Width);
        var y = (int)(sprite.Source.Min.Y + (1 - share.Y) * sprite.Source.Height);
        var picture = sprite.Picture;
        var place = (Math.Clamp(y, 0, picture.Height - 1) * picture.Width + Math.Clamp(x, 0, picture.Width - 1)) * 4;
        return picture.Pixels[place + 3] / 255f;
    }
}
