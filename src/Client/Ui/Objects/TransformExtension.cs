/*
 * Builds on AdjustVector3, which keeps each coordinate passed as null. The Adjust methods for
 * objects read a position, scale or angles, replace the given coordinates and write the whole
 * vector back. The two SetPositionAndRotation methods set place and rotation together, one
 * relative to another object, the other relative to the moved object's own parent.
 */
using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Changes where an object stands; coordinates that are left out stay.</summary>
public static class TransformExtension
{
    /// <summary>
    /// Only null means keep, so 0 is a real value: (1, 2, 3) with y 0 gives (1, 0, 3).
    /// </summary>
    public static Vector3 AdjustVector3(this Vector3 vector, float? x = null, float? y = null, float? z = null) =>
        new(x ?? vector.X, y ?? vector.Y, z ?? vector.Z);

    /// <summary>
    /// Factors left out are 1 and change nothing: (2, 3, 4) with x 2 gives (4, 3, 4).
    /// </summary>
    public static Vector3 Multiply(this Vector3 vector, float x = 1, float y = 1, float z = 1) => vector * new Vector3(x, y, z);

    public static void AdjustLocalPosition(this SceneObject target, float? x = null, float? y = null, float? z = null) =>
        target.LocalPosition = target.LocalPosition.AdjustVector3(x, y, z);

    /// <summary>
    /// Works in world space, so below a moved parent the same numbers lead elsewhere than with
    /// AdjustLocalPosition.
    /// </summary>
    public static void AdjustPosition(this SceneObject target, float? x = null, float? y = null, float? z = null) =>
        target.Position = target.Position.AdjustVector3(x, y, z);

    public static void AdjustLocalScale(this SceneObject target, float? x = null, float? y = null, float? z = null) =>
        target.LocalScale = target.LocalScale.AdjustVector3(x, y, z);

    /// <summary>Puts the object where it would stand below another, without making it that one's child.</summary>
    public static void SetPositionAndRotationInTransform(this SceneObject moved, SceneObject target, Vector3 localPosition, Quaternion localRotation) =>
        (moved.Position, moved.Rotation) = (Vector3.Transform(localPosition, target.World), target.Rotation * localRotation);

    public static void SetPositionAndRotationInParent(this SceneObject moved, Vector3 localPosition, Quaternion localRotation) =>
        (moved.LocalPosition, moved.LocalRotation) = (localPosition, localRotation);

    /// <summary>In degrees, against the world.</summary>
    public static void AdjustLocalRotation(this SceneObject target, float? x = null, float? y = null, float? z = null) =>
        target.WorldAngles = target.WorldAngles.AdjustVector3(x, y, z);
}
