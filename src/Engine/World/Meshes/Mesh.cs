using System.Numerics;

namespace Vyr.Engine;

/// <summary>A surface of triangles: three places in the list of corners for each. It never changes; make another one instead.</summary>
public sealed class Mesh
{
    private readonly MeshCorner[] _corners;
    private readonly int[] _triangles;

    public Mesh(MeshCorner[] corners, int[] triangles)
    {
        if (triangles.Length % 3 != 0 || triangles.Any(corner => corner < 0 || corner >= corners.Length))
            throw new ArgumentException("A triangle names a corner that there is not.", nameof(triangles));
        _corners = corners;
        _triangles = triangles;
    }

    /// <summary>One unit wide and high, about its middle, seen from -z. It shows a texture once.</summary>
    public static Mesh Square => new(
        [
            new(new(-0.5f, 0.5f, 0), -Vector3.UnitZ, new(0, 0)), new(new(0.5f, 0.5f, 0), -Vector3.UnitZ, new(1, 0)),
            new(new(0.5f, -0.5f, 0), -Vector3.UnitZ, new(1, 1)), new(new(-0.5f, -0.5f, 0), -Vector3.UnitZ, new(0, 1)),
        ],
        [0, 1, 2, 0, 2, 3]);

    public ReadOnlySpan<MeshCorner> Corners => _corners;

    public ReadOnlySpan<int> Triangles => _triangles;

    /// <summary>What drawing keeps with the mesh.</summary>
    internal object? DrawingData { get; set; }

    /// <summary>
    /// Makes a surface of triangles that each have their own colour or edge: normals come from the triangles, so every
    /// edge shows.
    /// </summary>
    public static Mesh Faceted(ReadOnlySpan<Vector3> places, ReadOnlySpan<Color> colors)
    {
        var corners = new MeshCorner[places.Length];
        for (var i = 0; i + 2 < places.Length; i += 3)
        {
            var normal = Vector3.Cross(places[i + 1] - places[i], places[i + 2] - places[i]);
            normal = normal.LengthSquared() > 0 ? Vector3.Normalize(normal) : Vector3.UnitY;
            for (var j = i; j < i + 3; j++)
                corners[j] = new MeshCorner(places[j], normal, default, colors.Length > j ? colors[j] : Color.White);
        }

        return new Mesh(corners, [.. Enumerable.Range(0, places.Length / 3 * 3)]);
    }

    /// <summary>How many times the direction leads from the origin to the surface, or nothing.</summary>
    public float? Meet(Vector3 origin, Vector3 direction)
    {
        var nearest = float.PositiveInfinity;
        for (var i = 0; i < _triangles.Length; i += 3)
        {
            var a = _corners[_triangles[i]].Place;
            var (ab, ac) = (_corners[_triangles[i + 1]].Place - a, _corners[_triangles[i + 2]].Place - a);
            var across = Vector3.Cross(direction, ac);
            var slope = Vector3.Dot(ab, across);
            if (MathF.Abs(slope) < 1e-12f)
                continue;
            var u = Vector3.Dot(origin - a, across) / slope;
            var turned = Vector3.Cross(origin - a, ab);
            var v = Vector3.Dot(direction, turned) / slope;
            var distance = Vector3.Dot(ac, turned) / slope;
            if (u >= 0 && v >= 0 && u + v <= 1 && distance >= 0)
                nearest = MathF.Min(nearest, distance);
        }

        return float.IsPositiveInfinity(nearest) ? null : nearest;
    }
}
