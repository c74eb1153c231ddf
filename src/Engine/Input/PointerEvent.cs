using System.Numerics;

namespace Vyr.Engine;

/// <summary>One thing that the pointer did. All measures are in design units.</summary>
public sealed class PointerEvent
{
    public required PointerKind Kind { get; init; }

    public required Vector2 Position { get; init; }

    /// <summary>Where the pointer went down last.</summary>
    public required Vector2 PressPosition { get; init; }

    /// <summary>The movement since the drag event before; 0 for other kinds.</summary>
    public Vector2 Movement { get; init; }

    /// <summary>Notches of the wheel, up and to the right positive; 0 for other kinds.</summary>
    public Vector2 Notches { get; init; }

    /// <summary>The object under the pointer, which may stand below the one that receives the event.</summary>
    public SceneObject? Hit { get; init; }

    /// <summary>The object that is being dragged, if any.</summary>
    public SceneObject? Dragged { get; init; }
}
