/*
 * Saves callers from copying a vector, changing it and assigning it back. The methods for scene
 * objects read the current vector, let AdjustVector3 replace the given coordinates and write the
 * whole vector back.
 */
using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Changes single coordinates of where an object stands; those that are left out stay.</summary>
public static class TransformExtension
{
    /// <summary>
    /// Only null keeps a coordinate; 0 is a value like any other. From (1, 2, 3), y: 0 gives (1, 0,
    /// 3).
    /// </summary>
    public static Vector3 AdjustVector3(this Vector3 vector, float? x = null, float? y = null, float? z = null) =>
        new(x ?? vector.X, y ?? vector.Y, z ?? vector.Z);

    public static void AdjustLocalPosition(this SceneObject target, float? x = null, float? y = null, float? z = null) =>
        target.LocalPosition = target.LocalPosition.AdjustVector3(x, y, z);

    public static void AdjustPosition(this SceneObject target, float? x = null, float? y = null, float? z = null) =>
        target.Position = target.Position.AdjustVector3(x, y, z);

    public static void AdjustLocalScale(this SceneObject target, float? x = null, float? y = null, float? z = null) =>
        target.LocalScale = target.LocalScale.AdjustVector3(x, y, z);

    /// <summary>In degrees, against the world.</summary>
    public static void AdjustLocalRotation(this SceneObject target, float? x = null, float? y = null, float? z = null) =>
        target.WorldAngles = target.WorldAngles.AdjustVector3(x, y, z);
}
