using System.Numerics;

namespace Vyr.Engine;

/// <summary>Shows a sprite with its pivot at the object's place: figures, shadows, marks on the ground.</summary>
public sealed class SpriteView : WorldGraphic, IShowsSprite
{
    /// <summary>Design units of a sprite that make one unit of the world.</summary>
    public const float UnitsPerWorldUnit = 100;

    public Sprite? Sprite { get; set; }

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    /// <summary>The rectangle that the sprite covers in the object's own space.</summary>
    public Rect Area
    {
        get
        {
            if (Sprite is not { } sprite)
                return default;
            var size = Object.GetAbove<Canvas>() == null ? sprite.Size / UnitsPerWorldUnit : sprite.Size;
            var pivot = new Vector2(FlipX ? 1 - sprite.Pivot.X : sprite.Pivot.X, FlipY ? 1 - sprite.Pivot.Y : sprite.Pivot.Y);
            return new Rect(-pivot * size, size);
        }
    }

    /// <summary>The same, turned inside out where the sprite is flipped.</summary>
    internal Rect FlippedArea
    {
        get
        {
            var area = Area;
            if (FlipX)
                area = new Rect(area.Max.X, area.Min.Y, -area.Width, area.Height);
            return FlipY ? new Rect(area.Min.X, area.Max.Y, area.Width, -area.Height) : area;
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (Sprite is { } sprite)
            painter.Draw(sprite.Picture, sprite.Source, FlippedArea, Color);
    }

    protected internal override bool IsHit(Vector2 point) => Area.Contains(point);
}
