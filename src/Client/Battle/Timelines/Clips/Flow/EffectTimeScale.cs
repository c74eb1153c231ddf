using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Slow motion, on top of the battle's speed. Following time it lasts for the clip, otherwise for the rest of the timeline.</summary>
public sealed class EffectTimeScale() : CurveClip(followsTime: false)
{
    // At a standstill the timeline would never reach its end.
    private const float Slowest = 0.02f;

    public float m_StartTimeScale = 1;
    public float m_EndTimeScale = 1;

    private bool _hasPlayed;

    protected override bool Aim() => _hasPlayed = true;

    protected override void Apply(float share) => Clock.EffectScale = Math.Max(float.Lerp(m_StartTimeScale, m_EndTimeScale, share), Slowest);

    protected override void Snap() => Apply(m_FollowTime ? 0 : 1);

    // Not to what it was when the timeline began: that may have been the slow motion of another, which is over by now.
    protected override void Restore()
    {
        if (_hasPlayed)
            Clock.EffectScale = 1;
        _hasPlayed = false;
    }
}
