using System.Numerics;
using Vyr.Engine;

namespace Client.Tests;

/// <summary>What a player aims at. Objects and components are spots as they are.</summary>
public sealed class Spot
{
    private readonly Func<string> _name;
    private readonly Func<SceneObject?> _find;
    private readonly Func<Vector3>? _point;

    private Spot(Func<string> name, Func<SceneObject?> find, Func<Vector3>? point = null) => (_name, _find, _point) = (name, find, point);

    /// <summary>The object as things stand; nothing while it is not there.</summary>
    public SceneObject? Target => _find().OrNone();

    public static implicit operator Spot(SceneObject target) => new(target.ToString, () => target);

    public static implicit operator Spot(Component target) => target.Object;

    /// <summary>An element of the newest window of a kind, by its name or by several: "Row2/BuyBtn".</summary>
    public static Spot In<TWindow>(string path)
        where TWindow : Component => new(() => $"{typeof(TWindow).Name}'s '{path}'", () => Find(Player.All<TWindow>().LastOrDefault()?.Object, path));

    /// <summary>An element of a cell or of any other part.</summary>
    public static Spot In(Spot part, string path) => new(() => $"'{path}' in {part}", () => Find(part.Target, path));

    /// <summary>A place in the world where a camera shows it, such as a cell of the board.</summary>
    /// <param name="taker">What must get the pointer there: the ground's collider, or the area that lies over the world.</param>
    /// <param name="camera">Without one, the last that draws the taker.</param>
    public static Spot InWorld(Vector3 place, Spot taker, Camera? camera = null) =>
        new(() => $"{place} of {taker}", taker._find, () => (camera ?? CameraOf(taker.Target!)).ToScreen(place));

    /// <summary>A point of the screen in design units, whatever is there.</summary>
    public static Spot At(float x, float y) => new(() => $"({x}, {y})", () => Pointer.HitAt(new Vector2(x, y)), () => new Vector3(x, y, 1));

    public override string ToString() => _name();

    /// <summary>The points of the screen at which it is drawn, its middle first.</summary>
    internal IEnumerable<Vector2> PointsOf(SceneObject target)
    {
        if (_point != null || target.Box == null)
        {
            var middle = Vector3.Transform(target.Get<BoxCollider>()?.Center ?? default, target.World);
            var seen = _point?.Invoke() ?? CameraOf(target).ToScreen(middle);
            return seen.Z >= 0 ? [new Vector2(seen.X, seen.Y)] : [];
        }

        var rect = target.Box.Rect;
        float[] shares = [0.5f, 0.25f, 0.75f, 0.04f, 0.96f];
        return shares.SelectMany(y => shares.Select(x => Pointer.ToScreen(target, rect.Min + rect.Size * new Vector2(x, y))));
    }

    private static Camera CameraOf(SceneObject target) =>
        Camera.All.LastOrDefault(camera => camera.Draws(target.Layer)) ?? throw new InvalidOperationException($"No camera shows {target}.");

    /// <summary>Pages of one window often repeat names, so what shows goes before what is hidden.</summary>
    private static SceneObject? Find(SceneObject? root, string path) => path.Split('/').Aggregate(root, (at, name) =>
        at?.Find(child => child.Name == name && child.IsActiveInScene) ?? at?.Find(name));
}
