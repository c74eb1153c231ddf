namespace Vyr.Engine;

public enum CanvasKind
{
    /// <summary>Fills the window, above everything that cameras draw.</summary>
    Screen,

    /// <summary>Fills the view of its camera, at a distance before it.</summary>
    Camera,

    /// <summary>Stands in the world like any object.</summary>
    World,
}
