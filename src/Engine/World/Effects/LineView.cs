using System.Numerics;

namespace Vyr.Engine;

/// <summary>A line through points of its object's own space.</summary>
public sealed class LineView : WorldGraphic
{
    public List<Vector3> Points { get; } = [];

    /// <summary>Widths from the first point to the last, at even distances.</summary>
    public float[] Widths { get; set; } = [0.1f];

    /// <summary>Colours from the first point to the last, at even distances.</summary>
    public Color[] Colors { get; set; } = [];

    /// <summary>Is stretched over the whole line; without one it is plain.</summary>
    public Sprite? Sprite { get; set; }

    public bool Glows { get; set; }

    protected internal override void Draw(Painter painter)
    {
        var world = Object.World;
        var places = Points.Count <= 64 ? stackalloc Vector3[Points.Count] : new Vector3[Points.Count];
        for (var i = 0; i < places.Length; i++)
            places[i] = Vector3.Transform(Points[i], world);
        Ribbon.Draw(painter, places, Sprite, Widths, Colors, Color, Glows);
    }

    protected internal override bool IsHit(Vector2 point) => false;
}
