using System.Numerics;

namespace Vyr.Engine;

/// <summary>A point of the screen, seen on the screen itself or through a camera.</summary>
internal readonly struct PointerRay
{
    private readonly Ray _ray;

    public PointerRay(Vector2 point, Camera? camera)
    {
        Camera = camera;
        _ray = camera?.RayThrough(point) ?? new Ray(new Vector3(point, -10000), Vector3.UnitZ);
    }

    public Camera? Camera { get; }

    /// <summary>The ray that meets an object of the user interface where it is seen.</summary>
    public static PointerRay To(SceneObject target, Vector2 point) => new(point, CameraOf(target));

    /// <summary>The camera that shows the object, or nothing for what stands on the screen itself.</summary>
    public static Camera? CameraOf(SceneObject target) => target.GetAbove<Canvas>() switch
    {
        { Kind: CanvasKind.Screen } => null,
        { } canvas => canvas.Camera,
        null => Camera.LastOf(target.Layer),
    };

    /// <summary>Where it meets the plane in which an object lies, in the object's own space; nothing if it does not.</summary>
    public Vector2? PlaceOn(SceneObject target)
    {
        if (!Matrix4x4.Invert(target.World, out var toLocal))
            return null;
        var origin = Vector3.Transform(_ray.Origin, toLocal);
        var direction = Vector3.TransformNormal(_ray.Direction, toLocal);
        var steps = -origin.Z / direction.Z;
        return steps >= 0 && float.IsFinite(steps) ? new Vector2(origin.X + direction.X * steps, origin.Y + direction.Y * steps) : null;
    }
}
