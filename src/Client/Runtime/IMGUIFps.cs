/*
 * Averages the frame rate over spans of at least half a second, from the real clock and the frame
 * counter. Each reading becomes the start of the next span.
 */
using Vyr.Engine;

namespace Vyr.Runtime;

/// <summary>Shows how many frames a second the game really makes, above every scene.</summary>
public sealed class IMGUIFps : Component
{
    private const float UpdateInterval = 0.5f;
    private const int CharsPreScreenHeight = 32;

    [Wired] private Text FpsText = null!;

    private double PreviousTime;
    private long PreviousFrames;

    protected override void OnCreated()
    {
        // Set once: a height of 1024 gives 32.
        FpsText.FontSize = Screen.Size.Y / CharsPreScreenHeight;
        (PreviousTime, PreviousFrames) = (Clock.RealTime, Clock.Frame);
    }

    protected override void OnUpdate()
    {
        var now = Clock.RealTime;
        if (now - PreviousTime < UpdateInterval)
            return;
        // 30 frames in 0.5 seconds read FPS:60.00. The check above keeps the divisor from being
        // zero.
        FpsText.Content = $"FPS:{(Clock.Frame - PreviousFrames) / (now - PreviousTime):f2}";
        (PreviousTime, PreviousFrames) = (now, Clock.Frame);
    }
}
