namespace Vyr.Engine;

/// <summary>Where a text sits in its box: one of three places across, one of three down.</summary>
public enum TextAlign
{
    TopLeft,
    Top,
    TopRight,
    Left,
    Center,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
}
