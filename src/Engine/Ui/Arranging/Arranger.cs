using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// Places the children of its object side by side. Children keep their own size; hidden ones, and those whose box
/// stands free, don't count.
/// </summary>
public abstract class Arranger : Arrangement, IPreferredSize
{
    private Vector2 _spacing;
    private Vector4 _padding;
    private TextAlign _align;

    protected Arranger(TextAlign align)
    {
        _align = align;
    }

    /// <summary>The gap between children, across and down.</summary>
    public Vector2 Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>The margins around all children: left, right, top, bottom.</summary>
    public Vector4 Padding
    {
        get => _padding;
        set => Set(ref _padding, value);
    }

    /// <summary>Where the children stand if there is more room than they need.</summary>
    public TextAlign Align
    {
        get => _align;
        set => Set(ref _align, value);
    }

    public Vector2 PreferredSize => Measure() + new Vector2(_padding.X + _padding.Y, _padding.Z + _padding.W);

    /// <summary>The room that the children need without margins.</summary>
    protected abstract Vector2 Measure();

    /// <summary>Places all children in an area of the measured size.</summary>
    /// <param name="start">The area's top left corner in the object's own space.</param>
    protected abstract void Place(Vector2 start, Vector2 size);

    /// <summary>The share of spare room that comes before the children: 0, a half or 1, across and down.</summary>
    protected Vector2 AlignShare => new((int)_align % 3 / 2f, (int)_align / 3 / 2f);

    protected override void Arrange()
    {
        var rect = Box.Rect;
        var size = Measure();
        var room = rect.Size - new Vector2(_padding.X + _padding.Y, _padding.Z + _padding.W);
        var spare = (room - size) * AlignShare;
        Place(new Vector2(rect.Min.X + _padding.X + spare.X, rect.Max.Y - _padding.Z - spare.Y), size);
    }

    protected static bool Takes(SceneObject child) => child is { Active: true, Box.StandsFree: false };

    /// <summary>Puts a child's top left corner at a point of the object's own space.</summary>
    protected static void Put(Box child, Vector2 corner) =>
        child.PlaceInParent = corner + new Vector2(child.Pivot.X, child.Pivot.Y - 1) * child.Size;
}
