using Vyr.Engine;

namespace Vyr.Ui.Tweens;

/// <summary>Moves a number of a component on its object or below it, and ends exactly on its end value.</summary>
public abstract class FloatTweener<TTarget> : UITweener
    where TTarget : Component
{
    public float from;
    public float to = 1;

    private TTarget? _target;

    public abstract float value { get; set; }

    public TTarget? mTarget
    {
        get => _target ??= Get<TTarget>() ?? Object.GetBelow<TTarget>(includeInactive: true);
        set => _target = value;
    }

    public override void SetStartToCurrentValue() => from = value;

    public override void SetEndToCurrentValue() => to = value;

    protected override void OnUpdate(float factor, bool isFinished) =>
        value = isFinished ? to : float.Lerp(from, to, Math.Clamp(factor, 0, 1));
}
