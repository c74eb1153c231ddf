using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Writes the mean rate of the last frames into a text of a layout. It rests while the game's time does.</summary>
public sealed class FPSDisplay : Component
{
    public float updateInterval = 0.5f;

    [Wired] private Text FpsText = null!;

    private float accum;
    private int frames;
    private float timeleft;

    protected override void OnStart() => timeleft = updateInterval;

    protected override void OnUpdate()
    {
        if (Clock.Delta <= 0)
            return;
        timeleft -= Clock.Delta;
        accum += 1 / Clock.UnscaledDelta;
        frames++;
        if (timeleft > 0)
            return;
        FpsText.Content = $"FPS:{accum / frames:f2}";
        (accum, frames, timeleft) = (0, 0, updateInterval);
    }
}
