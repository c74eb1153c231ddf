using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// Takes what a graphic draws. Places are in the graphic's own space (its pivot is the origin, y up); the painter knows
/// where that is, what clips it and how see-through it is.
/// </summary>
public abstract class Painter
{
    /// <summary>Draws a part of a picture, given in its pixels, into a rectangle.</summary>
    public abstract void Draw(Picture picture, Rect source, Rect target, Color color);

    /// <summary>Draws triangles, three corners each.</summary>
    public abstract void Draw(Picture picture, ReadOnlySpan<Vertex> corners);

    /// <summary>
    /// Draws a flat shape of three or more corners that stands anywhere in the world, whatever the graphic's own place.
    /// </summary>
    /// <param name="glows">Adds its light to what lies behind instead of covering it.</param>
    public virtual void Draw(Picture picture, ReadOnlySpan<WorldVertex> shape, bool glows = false)
    {
    }

    /// <summary>From where the world is seen.</summary>
    public virtual ViewAxes View => ViewAxes.Straight;

    internal virtual void Draw(MeshView mesh)
    {
    }

    /// <summary>Pixels of the window for each unit, for graphics that make their pixels themselves.</summary>
    public virtual float PixelScale => 1;

    /// <summary>The nearest place that falls on a whole pixel; the place itself where the graphic is turned.</summary>
    public virtual Vector2 Snap(Vector2 place) => place;
}
