using System.Numerics;
using Vyr.Engine;

namespace Vyr.Tools.Preview;

/// <summary>Looks at a piece of the world from above its front, so that all of it is seen.</summary>
internal static class WorldView
{
    private const float FieldOfView = 40;

    /// <summary>Adds a camera, unless the thing brings its own.</summary>
    public static void AddTo(SceneObject thing, float zoom)
    {
        if (Camera.All.Count > 0)
            return;
        // What is made in code comes with the start steps.
        Loop.Step();
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var place in thing.GetAllBelow<WorldGraphic>().SelectMany(PlacesOf).DefaultIfEmpty(Vector3.Zero))
            (min, max) = (Vector3.Min(min, place), Vector3.Max(max, place));
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.IsOrthographic = false;
        camera.FieldOfView = FieldOfView;
        var seen = camera.Object;
        seen.LocalAngles = new Vector3(35, 0, 0);
        var radius = MathF.Max(Vector3.Distance(min, max) / 2, 0.5f);
        seen.Position = (min + max) / 2 - seen.Forward * radius / MathF.Tan(FieldOfView / 2 * MathF.PI / 180) / zoom;
        (camera.Near, camera.Far) = (radius / 100, radius * 20);
    }

    private static IEnumerable<Vector3> PlacesOf(WorldGraphic graphic)
    {
        var world = graphic.Object.World;
        // A sea is there to surround what one wants to see.
        if (graphic is not MeshView { Mesh: { } mesh, IsSeeThrough: false })
            return [world.Translation];
        return mesh.Corners.ToArray().Select(corner => Vector3.Transform(corner.Place, world));
    }
}
