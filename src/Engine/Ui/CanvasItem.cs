namespace Vyr.Engine;

/// <summary>A graphic at its place in a canvas's drawing order, with the nearest group and mask that bear on it.</summary>
internal readonly record struct CanvasItem(Graphic Graphic, CanvasGroup? Group, Mask? Mask);
