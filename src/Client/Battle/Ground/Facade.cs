using System.Numerics;
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Battle.Ground;

/// <summary>Draws on an upright face, seen from the board: to the right, up, and out towards who looks.</summary>
internal readonly struct Facade(FacetBuilder mesh, Vector3 foot, Vector3 towards)
{
    private readonly Vector3 _right = new(-towards.Z, 0, towards.X);

    public Vector3 At(float right, float up, float near = 0) => foot + _right * right + Vector3.UnitY * up + towards * near;

    public void Add(float left, float low, float right, float high, float near, Color color, Color? below = null) =>
        mesh.Add(At(left, high, near), At(right, high, near), At(right, low, near), At(left, low, near), color, below);

    public void Add(Vector3 a, Vector3 b, Vector3 c, Color color) => mesh.Add(a, b, c, color);

    public void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color, Color? second = null) => mesh.Add(a, b, c, d, color, second);
}
