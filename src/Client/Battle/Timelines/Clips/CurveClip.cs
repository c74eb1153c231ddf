namespace Assets.Modules.Battle;

/// <summary>A clip that takes something from where it is to a goal, and always gets there.</summary>
/// <param name="followsTime">What <see cref="m_FollowTime"/> is unless the timeline says otherwise.</param>
public abstract class CurveClip(bool followsTime) : SkillClip
{
    /// <summary>Whether it takes the clip's time; otherwise the goal is reached when the clip starts.</summary>
    public bool m_FollowTime = followsTime;

    /// <summary>Above 1 it begins slowly, below 1 quickly.</summary>
    public float m_Power = 1;

    private bool m_Start;

    /// <summary>Notes starts and goals, forgetting earlier ones; false if there is nothing to do.</summary>
    protected abstract bool Aim();

    /// <param name="share">From 0 at the start to 1 at the goal.</param>
    protected abstract void Apply(float share);

    /// <summary>The goal, exactly.</summary>
    protected virtual void Snap() => Apply(1);

    /// <summary>The height of a hop at this moment, from 0 over 1 back to 0.</summary>
    /// <param name="peak">The share of the clip at which it is highest.</param>
    protected float Arc(float peak) => peak > Progress
        ? MathF.Sin(Progress / peak * MathF.PI / 2)
        : MathF.Cos((Progress - peak) / (1 - peak) * MathF.PI / 2);

    protected sealed override void Begin()
    {
        var isAimed = Aim();
        m_Start = isAimed && m_FollowTime;
        if (isAimed && !m_FollowTime)
            Snap();
    }

    protected sealed override void Step()
    {
        if (m_Start)
            Apply(Math.Clamp(MathF.Pow(Progress, m_Power), 0, 1));
    }

    protected sealed override void Finish()
    {
        if (m_Start)
            Snap();
    }
}
