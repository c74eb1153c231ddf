namespace Vyr.Engine;

/// <summary>What the look of a control tells.</summary>
public enum ControlState
{
    Normal,

    /// <summary>The pointer is over it.</summary>
    Over,
    Pressed,
    Disabled,
}
