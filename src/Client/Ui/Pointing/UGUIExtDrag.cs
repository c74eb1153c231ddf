using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui.Pointing;

/// <summary>Hands drags on to a list of handlers by kind. A drag that is cut off by hiding ends where it began.</summary>
public sealed class UGUIExtDrag : Component, IPointerReceiver
{
    private Vector2? _begunAt;

    public List<(PointerKind Kind, Action<PointerEvent> Callback)> triggers { get; set; } = [];

    PointerKind IPointerReceiver.Takes => PointerKind.Dragging;

    void IPointerReceiver.OnPointer(PointerEvent e)
    {
        if (e.Kind == PointerKind.BeginDrag)
            _begunAt = e.PressPosition;
        if (_begunAt != null)
            HandOn(e);
    }

    protected override void OnDisabled()
    {
        if (_begunAt is { } start)
            HandOn(new PointerEvent { Kind = PointerKind.EndDrag, Position = start, PressPosition = start });
    }

    private void HandOn(PointerEvent e)
    {
        if (e.Kind == PointerKind.EndDrag)
            _begunAt = null;
        // Handlers may add others, which wait for the next event.
        var count = triggers.Count;
        for (var i = 0; i < count && i < triggers.Count; i++)
        {
            if (triggers[i].Kind == e.Kind)
                Guard.Raise(this, triggers[i].Callback, e);
        }
    }
}
