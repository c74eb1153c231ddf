/*
 * Turns pointer events on an object into calls of handlers that other code has set. The kinds it
 * takes follow from the handlers set at the moment of asking, so a press or click without one can
 * go on to an object above. One lookup, HandlerOf, serves both the asking and the delivery, which
 * keeps the two in step.
 */
namespace Vyr.Engine;

/// <summary>Pointer events for code that is not itself on the object: set a handler, or add one with <c>+=</c>.</summary>
public sealed class PointerEvents : Component, IPointerReceiver
{
    public Action<PointerEvent>? Entered { get; set; }

    public Action<PointerEvent>? Exited { get; set; }

    public Action<PointerEvent>? Pressed { get; set; }

    public Action<PointerEvent>? Released { get; set; }

    public Action<PointerEvent>? Clicked { get; set; }

    /// <summary>
    /// Any one of the three drag handlers is enough for Pointer to choose this object as the
    /// dragged one.
    /// </summary>
    public Action<PointerEvent>? DragBegun { get; set; }

    public Action<PointerEvent>? Dragged { get; set; }

    public Action<PointerEvent>? DragEnded { get; set; }

    public Action<PointerEvent>? Dropped { get; set; }

    public Action<PointerEvent>? Scrolled { get; set; }

    public Action<PointerEvent>? Selected { get; set; }

    public Action<PointerEvent>? Deselected { get; set; }

    PointerKind IPointerReceiver.Takes
    {
        get
        {
            var kinds = PointerKind.None;
            // Tries each single flag from 1 to 2048; BeforeClick lies beyond and has no handler
            // here. With only Clicked and Dropped set, the result is 16 | 256 = 272.
            for (var bit = 1; bit <= (int)PointerKind.Deselect; bit <<= 1)
            {
                if (HandlerOf((PointerKind)bit) != null)
                    kinds |= (PointerKind)bit;
            }

            return kinds;
        }
    }

    void IPointerReceiver.OnPointer(PointerEvent e) => Guard.Raise(this, HandlerOf(e.Kind), e);

    private Action<PointerEvent>? HandlerOf(PointerKind kind) => kind switch
    {
        PointerKind.Enter => Entered,
        PointerKind.Exit => Exited,
        PointerKind.Down => Pressed,
        PointerKind.Up => Released,
        PointerKind.Click => Clicked,
        PointerKind.BeginDrag => DragBegun,
        PointerKind.Drag => Dragged,
        PointerKind.EndDrag => DragEnded,
        PointerKind.Drop => Dropped,
        PointerKind.Scroll => Scrolled,
        PointerKind.Select => Selected,
        PointerKind.Deselect => Deselected,
        _ => null,
    };
}
