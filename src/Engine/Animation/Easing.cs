namespace Vyr.Engine;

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
