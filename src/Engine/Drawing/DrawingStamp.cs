/*
 * Poses as the painter and hashes the arguments of the draw calls it overrides, in call order, so
 * equal stamps suggest an unchanged drawing.
 */
namespace Vyr.Engine;

/// <summary>Tells whether a graphic would draw the same as before, without drawing it.</summary>
internal sealed class DrawingStamp : Painter
{
    private HashCode _hash;

    public int Of(Graphic graphic)
    {
        _hash = default;
        graphic.Draw(this);
        return _hash.ToHashCode();
    }

    public override void Draw(Picture picture, Rect source, Rect target, Color color)
    {
        _hash.Add(picture);
        // Picture hashes by reference, so only the version shows pixels changed in place.
        _hash.Add(picture.Version);
        _hash.Add(source);
        _hash.Add(target);
        _hash.Add(color);
    }

    public override void Draw(Picture picture, ReadOnlySpan<Vertex> corners)
    {
        _hash.Add(picture);
        foreach (var corner in corners)
            _hash.Add(corner);
    }
}
