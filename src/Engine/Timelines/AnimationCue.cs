namespace Vyr.Engine;

/// <summary>
/// Shows a state of the animator that its track is bound to, by the timeline's time: the animator's own clock rests. Its
/// last pose stays after it, or with <see cref="TimelineClip.LoopsAfterEnd"/> goes on until the next one.
/// </summary>
public sealed class AnimationCue : TimelineClip
{
    public string State { get; set; } = "";

    /// <summary>The state that the animator plays by itself once the timeline is over, however it ends.</summary>
    public string Afterwards { get; set; } = "";

    private Animator? Animator => Binding?.Get<Animator>();

    /// <summary>Lets the animator go on from where the timeline is, by its own clock.</summary>
    public void Release()
    {
        Pose(Player.Time - Start);
        Animator?.Enabled = true;
    }

    protected override void OnClipFrame() => Pose(Time);

    protected override void OnClipEnd()
    {
        if (LoopsAfterEnd && Player.Time >= EndTime)
            Release();
        else
            Pose(Time);
    }

    protected override void OnGraphStop()
    {
        if (Afterwards.Length == 0 || Animator is not { } animator)
            return;
        animator.Play(Afterwards);
        animator.Enabled = true;
    }

    private void Pose(double seconds) => Animator?.Hold(State, (float)seconds * Speed);
}
