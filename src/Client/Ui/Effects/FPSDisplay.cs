using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Shows how many frames a second the game really makes.</summary>
public sealed class FPSDisplay : Component
{
    private const float UpdateInterval = 0.5f;

    [Wired] private Text FpsText = null!;

    private double PreviousTime;
    private long PreviousFrames;

    protected override void OnUpdate()
    {
        var now = Clock.RealTime;
        if (now - PreviousTime < UpdateInterval)
            return;
        FpsText.Content = $"FPS:{(Clock.Frame - PreviousFrames) / (now - PreviousTime):f2}";
        (PreviousTime, PreviousFrames) = (now, Clock.Frame);
    }
}
