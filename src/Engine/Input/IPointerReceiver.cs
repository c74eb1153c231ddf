namespace Vyr.Engine;

/// <summary>
/// A component that takes pointer events on its object and below it. An event goes to the nearest object, from the one
/// that is hit upwards, that has a running component which takes its kind.
/// </summary>
public interface IPointerReceiver
{
    /// <summary>The kinds it takes; others go on to the objects above.</summary>
    PointerKind Takes { get; }

    void OnPointer(PointerEvent e);
}
