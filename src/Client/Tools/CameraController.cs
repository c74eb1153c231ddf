using System.Numerics;
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>Follows an object in the plane, a little ahead of it. Without one it stays.</summary>
public sealed class CameraController : Component
{
    private const float Depth = -15;

    /// <summary>By default the object named "Character".</summary>
    public SceneObject? target;

    public float trackingSpeed = 2;

    protected override void OnStart() =>
        target ??= Object.Scene.Roots.Select(root => root.Name == "Character" ? root : root.Find("Character")).FirstOrDefault(found => found != null);

    protected override void OnUpdate()
    {
        if (!target.Alive())
            return;
        var goal = new Vector3(target.Position.X + 1, target.Position.Y, Depth);
        Object.Position = Vector3.Lerp(Object.Position, goal, Math.Min(trackingSpeed * 3 * Clock.Delta, 1));
    }
}
