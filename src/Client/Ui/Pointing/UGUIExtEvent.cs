using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui.Pointing;

/// <summary>
/// All that the pointer does to a control, as events. It takes drags, drops, choices and the wheel only while someone
/// listens for them, so that a list behind it can still be pulled. Positions are in design units.
/// </summary>
public sealed class UGUIExtEvent : Component, IPointerReceiver
{
    /// <summary>The longest press, in real seconds, that counts as a click.</summary>
    public const float THRESHOLD_CLICK = 0.25f;

    private SceneObject? mPressDownObj;
    private SceneObject? mEnterObj;
    private Vector2 mLastDrag;
    private Vector2 deltaValue;

    /// <summary>Called for every control, before its own handlers.</summary>
    public static Action<UGUIExtEvent>? onStaticClick;
    public static Action<UGUIExtEvent, bool, Vector2>? onStaticDrag;
    public static Action<UGUIExtEvent, Vector2>? onStaticDraging;
    public static Action<UGUIExtEvent, SceneObject?>? onStaticDrop;

    /// <summary>A short press, released on the object where it began.</summary>
    public event Action<UGUIExtEvent>? onClick;

    public event Action<UGUIExtEvent, bool>? onPress;

    public event Action<UGUIExtEvent, bool>? onHover;

    /// <summary>A drag begins (true, where it began) or ends (false, where it was last).</summary>
    public event Action<UGUIExtEvent, bool, Vector2>? onDrag;

    /// <summary>Each movement, with the pointer's position.</summary>
    public event Action<UGUIExtEvent, Vector2>? onDraging;

    /// <summary>Each movement, with all movement since the drag began.</summary>
    public event Action<UGUIExtEvent, Vector2>? onDragingDelta;

    /// <summary>Each movement, with the way since the one before.</summary>
    public event Action<UGUIExtEvent, Vector2>? onDragMove;

    /// <summary>Something was dropped here.</summary>
    public event Action<UGUIExtEvent, SceneObject?>? onDrop;

    public event Action<UGUIExtEvent, bool>? onSelect;

    public event Action<UGUIExtEvent>? onScroll;

    /// <summary>What the pointer did, while handlers are called.</summary>
    public PointerEvent? eventData { get; private set; }

    PointerKind IPointerReceiver.Takes
    {
        get
        {
            var kinds = PointerKind.Press | PointerKind.Hover;
            if (onDrag != null || (onDraging ?? onDragingDelta ?? onDragMove) != null)
                kinds |= PointerKind.Dragging;
            if (onDrop != null)
                kinds |= PointerKind.Drop;
            if (onSelect != null)
                kinds |= PointerKind.Selection;
            return onScroll == null ? kinds : kinds | PointerKind.Scroll;
        }
    }

    void IPointerReceiver.OnPointer(PointerEvent e)
    {
        eventData = e;
        try
        {
            Take(e);
        }
        finally
        {
            eventData = null;
        }
    }

    private void Take(PointerEvent e)
    {
        switch (e.Kind)
        {
            case PointerKind.Enter:
                mEnterObj = e.Hit;
                onHover?.Invoke(this, true);
                break;
            case PointerKind.Exit:
                mEnterObj = null;
                onHover?.Invoke(this, false);
                break;
            case PointerKind.Down:
                mPressDownObj = mEnterObj;
                onPress?.Invoke(this, true);
                break;
            case PointerKind.Up:
                onPress?.Invoke(this, false);
                // A press also ends when a list behind takes it for a drag.
                if (!Pointer.IsDown && Pointer.HeldTime < THRESHOLD_CLICK && (mPressDownObj == null || mEnterObj == mPressDownObj))
                {
                    onStaticClick?.Invoke(this);
                    onClick?.Invoke(this);
                }

                break;
            case PointerKind.BeginDrag or PointerKind.Drag or PointerKind.EndDrag:
                TakeDrag(e);
                break;
            case PointerKind.Drop:
                onStaticDrop?.Invoke(this, e.Dragged);
                onDrop?.Invoke(this, e.Dragged);
                break;
            case PointerKind.Select or PointerKind.Deselect:
                onSelect?.Invoke(this, e.Kind == PointerKind.Select);
                break;
            case PointerKind.Scroll:
                onScroll?.Invoke(this);
                break;
        }
    }

    private void TakeDrag(PointerEvent e)
    {
        if (e.Kind == PointerKind.Drag)
        {
            var step = e.Position - mLastDrag;
            mLastDrag = e.Position;
            deltaValue += e.Movement;
            onStaticDraging?.Invoke(this, e.Position);
            onDraging?.Invoke(this, e.Position);
            onDragingDelta?.Invoke(this, deltaValue);
            onDragMove?.Invoke(this, step);
            return;
        }

        var begins = e.Kind == PointerKind.BeginDrag;
        if (begins)
            mLastDrag = e.PressPosition;
        onStaticDrag?.Invoke(this, begins, mLastDrag);
        onDrag?.Invoke(this, begins, mLastDrag);
        deltaValue = Vector2.Zero;
    }
}
