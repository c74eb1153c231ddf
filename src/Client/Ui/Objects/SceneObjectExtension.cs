using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui;

public static class SceneObjectExtension
{
    /// <summary>A copy at a place below a parent; what is left out stays as the template has it.</summary>
    /// <param name="keepOriginalName">Without "(Clone)" behind it.</param>
    public static SceneObject Duplicate(
        this Template source, SceneObject? parent = null, Vector3? localPosition = null, Quaternion? localRotation = null, bool keepOriginalName = false)
    {
        var copy = source.Copy(parent);
        if (localPosition is { } position)
            copy.LocalPosition = position;
        if (localRotation is { } rotation)
            copy.LocalRotation = rotation;
        if (keepOriginalName)
            copy.Name = source.Name;
        return copy;
    }

    /// <summary>Children may come and go while these are walked.</summary>
    public static IEnumerable<SceneObject> GetChildrens(this SceneObject parent, Func<SceneObject, bool>? filter = null)
    {
        for (var i = 0; i < parent.Children.Count; i++)
        {
            if (filter?.Invoke(parent.Children[i]) ?? true)
                yield return parent.Children[i];
        }
    }

    public static void DestroyComponentIfGot<T>(this SceneObject target)
        where T : Component => target.Get<T>()?.Remove();
}
