using Vyr.Engine;

namespace Vyr.Ui.Pointing;

/// <summary>The long press of the game's cells and portraits: once for each press that lasts, and once when it ends.</summary>
public sealed class RepeatPressEventTrigger : LongPress
{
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
}
