namespace Vyr.Engine;

/// <summary>A graphic at its place in a canvas's drawing order, with the nearest group and mask that bear on it.</summary>
internal readonly record struct CanvasItem(Graphic Graphic, CanvasGroup? Group, Mask? Mask)
{
    /// <summary>The canvas that it stands on, if it does.</summary>
    public Canvas? Canvas { get; init; }

    /// <summary>The mask on its own object, whose shape it may be.</summary>
    public Mask? OwnMask { get; init; }

    public bool IsSeen => Graphic.IsRunning && OwnMask is not { IsShaped: true, ShowsShape: false, IsRunning: true };
}
