using Vyr.Engine;

namespace Vyr.Ui.Pointing;

/// <summary>Hands drags on to a list of handlers by kind.</summary>
public sealed class UGUIExtDrag : Component, IPointerReceiver
{
    public List<(PointerKind Kind, Action<PointerEvent> Callback)> triggers { get; set; } = [];

    PointerKind IPointerReceiver.Takes => PointerKind.Dragging;

    void IPointerReceiver.OnPointer(PointerEvent e)
    {
        // Handlers may add others, which wait for the next event.
        var count = triggers.Count;
        for (var i = 0; i < count && i < triggers.Count; i++)
        {
            if (triggers[i].Kind == e.Kind)
                Guard.Raise(this, triggers[i].Callback, e);
        }
    }
}
