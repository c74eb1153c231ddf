/*
 * Turns the linear progress of a tween into the factor that its value is made from. Sample clamps
 * the progress, eases it by the chosen method and sends it through the curve, if any. Listeners
 * hear of it only after OnUpdate has set the value.
 */
namespace Vyr.Ui.Tweens;

public abstract partial class UITweener
{
    /// <summary>Sets the value that belongs to a factor between start (0) and end (1).</summary>
    public void Sample(float factor, bool isFinished)
    {
        var eased = Ease(Math.Clamp(factor, 0, 1));
        // The curve's result isn't clamped again, so it can overshoot 0 to 1.
        OnUpdate(animationCurve?.At(eased) ?? eased, isFinished);
        onChanged?.Invoke(this);
    }

    private float Ease(float x)
    {
        switch (method)
        {
            case Method.EaseIn:
                x = 1 - MathF.Sin(MathF.PI / 2 * (1 - x));
                return steeperCurves ? x * x : x;
            case Method.EaseOut:
                x = MathF.Sin(MathF.PI / 2 * x);
                return steeperCurves ? 1 - ((1 - x) * (1 - x)) : x;
            case Method.EaseInOut:
                x -= MathF.Sin(2 * MathF.PI * x) / (2 * MathF.PI);
                return steeperCurves ? Steepen(x) : x;
            case Method.BounceIn:
                return BounceLogic(x);
            case Method.BounceOut:
                // BounceLogic rebounds towards the end; mirrored, the rebounds come at the start.
                return 1 - BounceLogic(1 - x);
            default:
                return x;
        }
    }

    /// <summary>
    /// Pushes x away from the middle: 0.25 gives 0.125, 0.75 gives 0.875, and 0.5 stays.
    /// </summary>
    private static float Steepen(float x)
    {
        var fromMiddle = (2 * x) - 1;
        var rest = 1 - Math.Abs(fromMiddle);
        return (MathF.Sign(fromMiddle) * (1 - (rest * rest)) * 0.5f) + 0.5f;
    }

    private static float BounceLogic(float x) => x switch
    {
        < 0.363636f => 7.5685f * x * x,
        < 0.727272f => (7.5625f * (x - 0.545454f) * (x - 0.545454f)) + 0.75f,
        < 0.90909f => (7.5625f * (x - 0.818181f) * (x - 0.818181f)) + 0.9375f,
        _ => (7.5625f * (x - 0.9545454f) * (x - 0.9545454f)) + 0.984375f,
    };
}
