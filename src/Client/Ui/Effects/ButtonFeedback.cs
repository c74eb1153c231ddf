/*
 * Turns pointer events into four hooks that subclasses override. Takes names the hover and press
 * groups, and OnPointer passes each of their events to its hook; other kinds are ignored.
 */
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Answers the pointer on its object besides what the control there does.</summary>
public abstract class ButtonFeedback : Component, IPointerReceiver
{
    public PointerKind Takes => PointerKind.Hover | PointerKind.Press;

    public void OnPointer(PointerEvent e)
    {
        switch (e.Kind)
        {
            case PointerKind.Enter:
                Enter();
                break;
            case PointerKind.Exit:
                Leave();
                break;
            case PointerKind.Down:
                Press();
                break;
            case PointerKind.Up:
                Release();
                break;
        }
    }

    /// <summary>
    /// Empty rather than abstract, as are the other hooks, so that a subclass writes only those it
    /// needs.
    /// </summary>
    protected virtual void Enter()
    {
    }

    protected virtual void Leave()
    {
    }

    protected virtual void Press()
    {
    }

    protected virtual void Release()
    {
    }
}
