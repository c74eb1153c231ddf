namespace Vyr.Engine;

/// <summary>What the pointer does to an object. Flags, so that a receiver can name all that it takes.</summary>
[Flags]
public enum PointerKind
{
    None = 0,

    /// <summary>Sent to the object that is hit and to all above it.</summary>
    Enter = 1 << 0,
    Exit = 1 << 1,
    Down = 1 << 2,
    Up = 1 << 3,

    /// <summary>Pressed and released on the same object.</summary>
    Click = 1 << 4,
    BeginDrag = 1 << 5,

    /// <summary>Once in each frame in which the pointer moved.</summary>
    Drag = 1 << 6,
    EndDrag = 1 << 7,

    /// <summary>Something that is dragged was released here.</summary>
    Drop = 1 << 8,
    Scroll = 1 << 9,
    Select = 1 << 10,
    Deselect = 1 << 11,

    /// <summary>Just before a click, which may take the object away: for what must be noticed all the same.</summary>
    BeforeClick = 1 << 12,

    Hover = Enter | Exit,
    Press = Down | Up,
    Dragging = BeginDrag | Drag | EndDrag,
    Selection = Select | Deselect,
}
