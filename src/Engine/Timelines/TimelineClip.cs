using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// Something that happens on a track from <see cref="Start"/> up to, but not at, its <see cref="EndTime"/>. Every copy of a
/// timeline has clips of its own, so they may keep what they like. An error in a step is logged and ends only that step.
/// </summary>
public abstract class TimelineClip : Component
{
    private static readonly float LastShare = MathF.BitDecrement(1);

    private bool _isPassed;

    public float Start { get; set; }

    public float Duration { get; set; }

    /// <summary>How fast what the clip holds is played, such as a sound; its duration stays.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The seconds in which its <see cref="Weight"/> rises, and those in which it falls.</summary>
    public Vector2 Blend { get; set; }

    /// <summary>For its owner to read: whether what the clip showed goes on while the timeline waits after it.</summary>
    public bool LoopsAfterEnd { get; set; }

    public float EndTime => Start + Duration;

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds since its start.</summary>
    public float Time { get; private set; }

    /// <summary>The share of it that has passed; below 1 in every frame.</summary>
    public float Progress => Duration > 0 ? Math.Min(Time / Duration, LastShare) : 0;

    /// <summary>How much it counts for a <see cref="TimelineMixer"/>, from 0 to 1.</summary>
    public float Weight => IsPlaying ? Math.Min(Ramp(Time, Blend.X), Ramp(Duration - Time, Blend.Y)) : 0;

    /// <summary>Known from <see cref="OnGraphStart"/> on.</summary>
    protected TimelinePlayer Player { get; private set; } = null!;

    /// <summary>The object that its track is bound to.</summary>
    protected SceneObject? Binding => Get<TimelineTrack>()?.Binding.OrNone();

    /// <summary>The run begins. Every clip that is not muted hears it, before any of them plays.</summary>
    protected virtual void OnGraphStart()
    {
    }

    /// <summary>Its time has come, or the player goes on after a pause.</summary>
    protected virtual void OnClipStart()
    {
    }

    protected virtual void OnClipFrame()
    {
    }

    /// <summary>Its time is over, or the player pauses or stops. Comes once after every start.</summary>
    protected virtual void OnClipEnd()
    {
    }

    /// <summary>The run is over, whether the clip has played or not.</summary>
    protected virtual void OnGraphStop()
    {
    }

    internal void BeginRun(TimelinePlayer player)
    {
        (Player, _isPassed) = (player, false);
        Run(static clip => clip.OnGraphStart());
    }

    internal void Evaluate(double time)
    {
        var isWithin = time >= Start && time < EndTime;
        var isPassed = time >= EndTime;
        Time = Math.Clamp((float)(time - Start), 0, Math.Max(Duration, 0));
        if (!IsPlaying && (isWithin || (isPassed && !_isPassed)))
        {
            IsPlaying = true;
            Run(static clip => clip.OnClipStart());
        }

        _isPassed = isPassed;
        if (isWithin)
            Run(static clip => clip.OnClipFrame());
        else
            Leave();
    }

    internal void Leave()
    {
        if (!IsPlaying)
            return;
        IsPlaying = false;
        Run(static clip => clip.OnClipEnd());
    }

    internal void EndRun() => Run(static clip => clip.OnGraphStop());

    private static float Ramp(float seconds, float length) => length > 0 ? Math.Min(seconds / length, 1) : 1;

    private void Run(Action<TimelineClip> step)
    {
        try
        {
            step(this);
        }
        catch (Exception error)
        {
            Guard.Report(this, error);
        }
    }
}
