using System.Numerics;

namespace Vyr.Engine;

/// <summary>Finds what is under a point of the screen: the topmost graphic that takes hits, else the nearest collider.</summary>
internal static class PointerHit
{
    public static SceneObject? Find(Vector2 point)
    {
        var canvases = CanvasOrder.Canvases;
        for (var i = canvases.Count - 1; i >= 0; i--)
        {
            if (canvases[i] is { IsPointerTarget: true, Kind: CanvasKind.Screen } canvas && FindOn(canvas, point) is { } hit)
                return hit;
        }

        return null;
    }

    /// <summary>A point of the screen in the space of an object of the user interface; far off where it can't be seen.</summary>
    public static Vector2 PlaceOn(SceneObject target, Vector2 point) => Flat(target, point) ?? new Vector2(float.MinValue);

    public static Vector2 ToScreen(SceneObject target, Vector2 place)
    {
        var at = Vector3.Transform(new Vector3(place, 0), target.World);
        return new Vector2(at.X, at.Y);
    }

    private static SceneObject? FindOn(Canvas canvas, Vector2 point)
    {
        for (var i = canvas.Items.Count - 1; i >= 0; i--)
        {
            var (graphic, group, mask) = canvas.Items[i];
            if (!graphic.IsPointerTarget || !graphic.IsRunning || group is { AllBlockPointer: false })
                continue;
            if (Flat(graphic.Object, point) is { } local && graphic.IsHit(local) && IsSeen(mask, point))
                return graphic.Object;
        }

        return null;
    }

    private static bool IsSeen(Mask? mask, Vector2 point)
    {
        for (; mask != null; mask = mask.Above)
        {
            if (mask.IsRunning && !(Flat(mask.Object, point) is { } local && mask.Box.Rect.Contains(local)))
                return false;
        }

        return true;
    }

    /// <summary>The point in the object's own space, seen straight along z; nothing for an object without extent.</summary>
    private static Vector2? Flat(SceneObject target, Vector2 point)
    {
        var m = target.World;
        var area = m.M11 * m.M22 - m.M12 * m.M21;
        if (MathF.Abs(area) < 1e-12f)
            return null;
        var (x, y) = (point.X - m.M41, point.Y - m.M42);
        return new Vector2(x * m.M22 - y * m.M21, y * m.M11 - x * m.M12) / area;
    }
}
