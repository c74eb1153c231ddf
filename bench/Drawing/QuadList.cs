using System.Numerics;
using Vyr.Engine;

namespace Bench.Drawing;

/// <summary>Notes what graphics draw, in pixels of the window, so that others can draw just the same.</summary>
internal sealed class QuadList : Painter
{
    private Matrix4x4 _place;

    public List<(Picture Picture, Rect Source, Vector2 Corner, Vector2 Size)> Quads { get; } = [];

    public void Add(Graphic graphic)
    {
        _place = graphic.Object.World;
        graphic.Draw(this);
    }

    public override void Draw(Picture picture, Rect source, Rect target, Color color)
    {
        var corner = Screen.ToPixel(Vector2.Transform(new Vector2(target.Min.X, target.Max.Y), _place));
        Quads.Add((picture, source, corner, target.Size * Screen.Scale));
    }

    public override void Draw(Picture picture, ReadOnlySpan<Vertex> corners) => throw new NotSupportedException();
}
