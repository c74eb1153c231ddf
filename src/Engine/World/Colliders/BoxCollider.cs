/*
 * Cuts the ray with the two planes of each axis in turn and keeps the stretch that lies between
 * all three pairs.
 */
using System.Numerics;

namespace Vyr.Engine;

/// <summary>A box along the axes of its object. One side may be 0, which makes it a plate.</summary>
public sealed class BoxCollider : Collider
{
    public Vector3 Center { get; set; }

    public Vector3 Size { get; set; } = Vector3.One;

    protected override float? Meet(Vector3 origin, Vector3 direction)
    {
        // Starting at 0 leaves out a box behind the origin, and gives 0 to a ray that begins
        // inside.
        var (first, last) = (0f, float.PositiveInfinity);
        for (var axis = 0; axis < 3; axis++)
        {
            var (from, to) = (Center[axis] - Size[axis] / 2 - origin[axis], Center[axis] + Size[axis] / 2 - origin[axis]);
            // A ray along these planes can't be divided by its direction; it lies between them
            // throughout or misses.
            if (MathF.Abs(direction[axis]) < 1e-9f)
            {
                if (from > 0 || to < 0)
                    return null;
                continue;
            }

            var (a, b) = (from / direction[axis], to / direction[axis]);
            first = MathF.Max(first, MathF.Min(a, b));
            last = MathF.Min(last, MathF.Max(a, b));
        }

        return first <= last ? first : null;
    }
}
