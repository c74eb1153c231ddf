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
}
