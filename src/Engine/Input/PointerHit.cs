/*
 * Tries graphics without a camera, then graphics through each camera, then colliders, and returns
 * the first find. Lists are walked from their end, so that later entries win. One shared draw list
 * is refilled for each graphic search and holds only the latest.
 */
using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// Finds what is under a point of the screen: the topmost graphic that takes hits, on the screen itself or through the
/// cameras, else the nearest collider.
/// </summary>
internal static class PointerHit
{
    private static readonly DrawList Seen = new();

    public static SceneObject? Find(Vector2 point)
    {
        if (FindGraphic(new PointerRay(point, null)) is { } onScreen)
            return onScreen;
        var cameras = Camera.All;
        for (var i = cameras.Count - 1; i >= 0; i--)
        {
            if (cameras[i].Fills(point) && FindGraphic(new PointerRay(point, cameras[i])) is { } hit)
                return hit;
        }

        // A second loop, so that a graphic seen by any camera wins over every collider.
        for (var i = cameras.Count - 1; i >= 0; i--)
        {
            if (cameras[i].Fills(point) && Collider.Find(cameras[i].RayThrough(point), cameras[i].LayerMask) is { } hit)
                return hit.Collider.Object;
        }

        return null;
    }

    private static SceneObject? FindGraphic(PointerRay ray)
    {
        Seen.Collect(ray.Camera);
        for (var i = Seen.Count - 1; i >= 0; i--)
        {
            var thing = Seen[i];
            // The sign tells the list: 2 is Loose[2], while -3 is Canvases[2], as ~-3 is 2.
            if (thing >= 0)
            {
                if (IsHit(CanvasOrder.Loose[thing], ray))
                    return CanvasOrder.Loose[thing].Graphic.Object;
                continue;
            }

            var canvas = CanvasOrder.Canvases[~thing];
            // Starting at -1 skips a canvas that takes no pointer.
            for (var j = canvas.IsPointerTarget ? canvas.Items.Count - 1 : -1; j >= 0; j--)
            {
                if (IsHit(canvas.Items[j], ray))
                    return canvas.Items[j].Graphic.Object;
            }
        }

        return null;
    }

    private static bool IsHit(in CanvasItem item, PointerRay ray)
    {
        var graphic = item.Graphic;
        // An item without a group passes; only a group whose AllBlockPointer is false rules it
        // out.
        return graphic.IsPointerTarget && graphic.IsRunning && item.Group is not { AllBlockPointer: false }
            && ray.PlaceOn(graphic.Object) is { } place && graphic.IsHit(place)
            && IsLetThrough(item.Mask, ray);
    }

    private static bool IsLetThrough(Mask? mask, PointerRay ray)
    {
        // Each running mask up the chain must contain the point; a stopped one is passed over, but
        // those above it still count.
        for (; mask != null; mask = mask.Above)
        {
            if (!mask.IsRunning)
                continue;
            if (ray.PlaceOn(mask.Object) is not { } place || !mask.Box.Rect.Contains(place))
                return false;
            // Without an Image, a shaped mask is judged by its rectangle alone.
            if (mask.IsShaped && mask.Get<Image>() is { } shape && shape.AlphaAt(place) < 0.5f)
                return false;
        }

        return true;
    }
}
