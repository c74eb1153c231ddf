using Vyr.Engine;

namespace Vyr.Ui.Pointing;

/// <summary>
/// The long press of the game's cells and portraits: once for each press that lasts, and once when it ends. It can also
/// <see cref="Repeat"/> what a button does.
/// </summary>
public sealed class RepeatPressEventTrigger : LongPress
{
    private const float TimeUntilFast = 1.5f;

    private Action? _repeated;
    private Func<bool>? _mayGoOn;
    private double _heldSince;
    private double _lastTime;

    public Action? onLongPress
    {
        get => Held;
        set => Held = value;
    }

    public Action? onPressUp
    {
        get => Released;
        set => Released = value;
    }

    /// <summary>Seconds until a press is long.</summary>
    public float delay
    {
        get => Delay;
        set => Delay = value;
    }

    /// <summary>The least seconds from one long press to the next.</summary>
    public float interval
    {
        get => Interval;
        set => Interval = value;
    }

    /// <summary>Seconds from one repetition to the next, at first and after a while.</summary>
    public float SlowStep { get; set; } = 0.25f;

    public float FastStep { get; set; } = 0.08f;

    /// <summary>Lets the object's button act once for a click, and again and again while it is held.</summary>
    /// <param name="mayGoOn">Asked before each repetition.</param>
    public void Repeat(Action act, Func<bool>? mayGoOn = null)
    {
        (_repeated, _mayGoOn, Delay) = (act, mayGoOn, 0.4f);
        Object.Get<Button>()!.Clicked = () =>
        {
            // Not for the click that ends a hold, or a slow click would count twice.
            if (!IsHeld)
                act();
        };
    }

    protected override void OnUpdate()
    {
        var wasHeld = IsHeld;
        base.OnUpdate();
        if (!IsHeld || _repeated == null)
            return;
        // The first act is the click's own, and happens whatever may follow.
        if (!wasHeld)
            _heldSince = Clock.Time;
        else if (Clock.Time - _lastTime < (Clock.Time - _heldSince < TimeUntilFast ? SlowStep : FastStep) || _mayGoOn?.Invoke() == false)
            return;
        _lastTime = Clock.Time;
        _repeated();
    }
}
