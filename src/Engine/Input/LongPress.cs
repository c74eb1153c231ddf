namespace Vyr.Engine;

/// <summary>Tells when the pointer has stayed down on the object. The click that may follow comes all the same.</summary>
public class LongPress : Component, IPointerReceiver
{
    private double _due = double.PositiveInfinity;
    private double _last = double.NegativeInfinity;

    /// <summary>From the moment a press is long until after the click that may end it.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>Called once for each press that lasts long enough.</summary>
    public Action? Held { get; set; }

    /// <summary>Called when a long press ends, wherever the pointer is then.</summary>
    public Action? Released { get; set; }

    /// <summary>Scaled seconds until a press is long.</summary>
    public float Delay { get; set; } = 1;

    /// <summary>The least scaled seconds from one long press to the next.</summary>
    public float Interval { get; set; } = 0.1f;

    PointerKind IPointerReceiver.Takes => PointerKind.Press;

    void IPointerReceiver.OnPointer(PointerEvent e) =>
        _due = e.Kind == PointerKind.Down ? Clock.Time + Delay : double.PositiveInfinity;

    protected override void OnUpdate()
    {
        if (Clock.Time >= _due && Clock.Time - _last > Interval)
        {
            _last = Clock.Time;
            _due = double.PositiveInfinity;
            IsHeld = true;
            Guard.Raise(this, Held);
        }

        if (IsHeld && !Pointer.IsDown)
            Finish();
    }

    protected override void OnDisabled()
    {
        _due = double.PositiveInfinity;
        if (IsHeld)
            Finish();
    }

    private void Finish()
    {
        IsHeld = false;
        Guard.Raise(this, Released);
    }
}
