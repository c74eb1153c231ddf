using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// A shape of the world that rays and the pointer can hit. The pointer reaches the nearest one, where nothing of the
/// user interface is in its way.
/// </summary>
public abstract class Collider : Component
{
    private static readonly List<Collider> Running = [];

    /// <summary>The nearest collider that a ray meets on one of the layers, and how far away; nothing if it meets none.</summary>
    public static (Collider Collider, float Distance)? Find(Ray ray, int layerMask = ~0)
    {
        (Collider, float)? nearest = null;
        var least = float.PositiveInfinity;
        foreach (var collider in Running)
        {
            if ((layerMask & (1 << collider.Object.Layer)) == 0 || collider.DistanceTo(ray) is not { } distance || distance >= least)
                continue;
            least = distance;
            nearest = (collider, distance);
        }

        return nearest;
    }

    /// <summary>The distance at which a ray meets the shape, or nothing.</summary>
    public float? DistanceTo(Ray ray)
    {
        var toLocal = Object.ToLocal;
        // The direction keeps its scaled length, so that lengths along it stay those of the world.
        return Meet(Vector3.Transform(ray.Origin, toLocal), Vector3.TransformNormal(ray.Direction, toLocal));
    }

    protected override void OnEnabled()
    {
        Running.Add(this);
        // What lies under the pointer may be another thing now.
        Changes.Places++;
    }

    protected override void OnDisabled()
    {
        Running.Remove(this);
        Changes.Places++;
    }

    /// <summary>How many times the direction leads from the origin to the shape, both in the object's own space.</summary>
    protected abstract float? Meet(Vector3 origin, Vector3 direction);
}
