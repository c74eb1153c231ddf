using System.Numerics;

namespace Vyr.Engine;

/// <summary>A half line; the direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>The distance at which the ray meets a plane, or nothing.</summary>
    public float? DistanceTo(Vector3 pointOfPlane, Vector3 normal)
    {
        var slope = Vector3.Dot(Direction, normal);
        if (MathF.Abs(slope) < 1e-9f)
            return null;
        var distance = Vector3.Dot(pointOfPlane - Origin, normal) / slope;
        return distance >= 0 ? distance : null;
    }
}
