using System.Numerics;
using Vyr.Engine;

namespace Vyr.World.Scenery;

/// <summary>Gathers the facets of a surface. Corners run so that the facet is seen from where they turn clockwise.</summary>
internal sealed class FacetBuilder
{
    private readonly List<Vector3> _places = [];
    private readonly List<Color> _colors = [];

    public bool IsEmpty => _places.Count == 0;

    /// <summary>Moves all corners that are added while it is set.</summary>
    public Func<Vector3, Vector3>? Bend { get; set; }

    public Mesh Build() => Mesh.Faceted([.. _places], [.. _colors]);

    public void Add(Vector3 a, Vector3 b, Vector3 c, Color color) => Add(a, b, c, color, color, color);

    public void Add(Vector3 a, Vector3 b, Vector3 c, Color atA, Color atB, Color atC)
    {
        _places.AddRange(Bend == null ? [a, b, c] : [Bend(a), Bend(b), Bend(c)]);
        _colors.AddRange([atA, atB, atC]);
    }

    /// <summary>A facet of four corners; the second pair may have a colour of its own.</summary>
    public void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color, Color? second = null)
    {
        var other = second ?? color;
        Add(a, b, c, color, color, other);
        Add(a, c, d, color, other, other);
    }

    /// <summary>A level square around a place.</summary>
    public void AddLevel(Vector3 center, float half, Color color) => Add(
        center + new Vector3(-half, 0, -half),
        center + new Vector3(-half, 0, half),
        center + new Vector3(half, 0, half),
        center + new Vector3(half, 0, -half),
        color);

    /// <summary>A wall below an edge, seen from the right of who walks from its beginning to its end.</summary>
    public void AddWall(Vector3 start, Vector3 end, float bottom, Color top, Color low)
    {
        var (belowStart, belowEnd) = (start with { Y = bottom }, end with { Y = bottom });
        Add(start, end, belowEnd, top, top, low);
        Add(start, belowEnd, belowStart, top, low, low);
    }

    /// <summary>An upright box without a floor.</summary>
    public void AddBox(Vector3 foot, Vector3 size, Color color, Color? lid = null)
    {
        var (x, z, top) = (size.X / 2, size.Z / 2, Vector3.UnitY * size.Y);
        Vector3[] corners = [foot + new Vector3(x, 0, -z), foot + new Vector3(x, 0, z), foot + new Vector3(-x, 0, z), foot + new Vector3(-x, 0, -z)];
        for (var i = 0; i < 4; i++)
            AddWall(corners[i] + top, corners[(i + 1) % 4] + top, foot.Y, color, color);
        Add(corners[3] + top, corners[2] + top, corners[1] + top, corners[0] + top, lid ?? color);
    }

    /// <summary>Something round and upright, from a ring at its foot to one at its top, closed above.</summary>
    /// <param name="turn">About its axis, in shares of one side.</param>
    public void AddColumn(Vector3 foot, float height, float wide, float narrow, int sides, Color color, Color? lid = null, float turn = 0)
    {
        for (var i = 0; i < sides; i++)
        {
            var (one, two) = (Around(i, sides, turn), Around(i + 1, sides, turn));
            var top = foot + new Vector3(0, height, 0);
            Add(top + one * narrow, top + two * narrow, foot + two * wide, foot + one * wide, color);
            if (narrow > 0)
                Add(top, top + two * narrow, top + one * narrow, lid ?? color);
        }
    }

    /// <summary>A stone or a crown of leaves: a ball whose corners stand out by chance, always in the same way for one seed.</summary>
    public void AddBall(Vector3 center, Vector3 size, Color color, int seed, float roughness = 0.16f)
    {
        const int Rings = 4;
        const int Sides = 7;
        Vector3 Corner(int ring, int side)
        {
            var angle = MathF.PI * ring / Rings;
            var around = Around(side % Sides, Sides, ring * 0.5f);
            var point = new Vector3(around.X * MathF.Sin(angle), MathF.Cos(angle), around.Z * MathF.Sin(angle));
            var stands = ring is 0 or Rings ? 0 : Chance.Of(seed, ring, side % Sides) - 0.5f;
            return center + point * (1 + stands * roughness * 2) * size;
        }

        for (var ring = 0; ring < Rings; ring++)
        {
            for (var side = 0; side < Sides; side++)
            {
                var (a, b, c, d) = (Corner(ring, side), Corner(ring, side + 1), Corner(ring + 1, side + 1), Corner(ring + 1, side));
                if (ring > 0)
                    Add(a, b, c, color);
                if (ring < Rings - 1)
                    Add(a, c, d, color);
            }
        }
    }

    private static Vector3 Around(int side, int sides, float turn = 0)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * (side + turn) / sides);
        return new Vector3(cos, 0, sin);
    }
}
