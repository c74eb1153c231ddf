namespace Vyr.Engine;

/// <summary>How something goes from one value to the next.</summary>
internal enum Ease
{
    /// <summary>Sets off and arrives gently.</summary>
    Smooth,
    Linear,

    /// <summary>Sets off gently and arrives at full speed.</summary>
    In,

    /// <summary>Sets off at full speed and arrives gently.</summary>
    Out,

    /// <summary>Shoots past its goal and comes back.</summary>
    Back,

    /// <summary>Stays, then jumps.</summary>
    Step,
}

internal static class Easing
{
    /// <summary>The share of the way at a share of the time.</summary>
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.In => t * t,
        Ease.Out => t * (2 - t),
        Ease.Back => 1 + (2.7f * (t - 1) + 1.7f) * (t - 1) * (t - 1),
        Ease.Step => 0,
        _ => t * t * (3 - 2 * t),
    };
}
