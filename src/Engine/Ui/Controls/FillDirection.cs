namespace Vyr.Engine;

/// <summary>Which way an image grows with its <see cref="Image.FillAmount"/>.</summary>
public enum FillDirection
{
    /// <summary>The whole image shows, whatever the amount.</summary>
    None,
    Right,
    Left,
    Up,
    Down,

    /// <summary>Around the centre, from the top.</summary>
    Clockwise,
    CounterClockwise,
}
