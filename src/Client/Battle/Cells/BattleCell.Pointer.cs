using System.Numerics;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>What the pointer does on the cell.</remarks>
public partial class BattleCell
{
    /// <summary>The pointer's movement is divided by this before it moves the camera, which goes the other way.</summary>
    public const float DragDivisor = -10;

    private const float LeastDrag = 8;
    private const float LongPressSeconds = 0.5f;

    /// <summary>Small steps add up, or a slow hand would never move the board.</summary>
    private Vector2 _dragged;

    public event Action<BattleCell>? OnClickFloor;

    public event Action<BattleCell>? OnLongPressFloor;

    /// <summary>True when the pointer comes, false when it leaves.</summary>
    public event Action<BattleCell, bool>? OnHoverFloor;

    public event Action<Vector2>? OnDragFloor;

    public event Action<BattleCell>? OnDragOverFloor;

    public event Action<Vector2>? OnScrollFloor;

    private void ListenToPointer()
    {
        var pointer = Object.GetOrAdd<PointerEvents>();
        pointer.Clicked = _ => OnClickFloor?.Invoke(this);
        pointer.Entered = _ => OnHoverFloor?.Invoke(this, true);
        pointer.Exited = _ => OnHoverFloor?.Invoke(this, false);
        pointer.Dragged = e => Drag(e.Movement);
        pointer.DragEnded = _ => EndDrag();
        pointer.Scrolled = e => OnScrollFloor?.Invoke(e.Notches);
        var press = Object.GetOrAdd<LongPress>();
        press.Delay = LongPressSeconds;
        press.Held = () => OnLongPressFloor?.Invoke(this);
    }

    private void StopTakingClicks()
    {
        if (Get<PointerEvents>() is { } pointer)
        {
            pointer.Entered = pointer.Exited = null;
            pointer.Clicked = _ =>
            {
                if (IsTaken())
                    OnClickFloor?.Invoke(this);
            };
        }
        Get<LongPress>()?.Remove();
    }

    private void Drag(Vector2 delta)
    {
        var sum = _dragged + delta;
        var isEnough = Math.Abs(sum.X) + Math.Abs(sum.Y) >= LeastDrag;
        _dragged = isEnough ? default : sum;
        if (isEnough)
            OnDragFloor?.Invoke(sum / DragDivisor);
    }

    private void EndDrag()
    {
        _dragged = default;
        OnDragOverFloor?.Invoke(this);
    }
}
