using Vyr.Engine;

namespace Vyr.Ui.Tweens;

/// <summary>A tween of one kind, with the start and end of its value.</summary>
public abstract class ValueTweener<TKind, TValue> : UITweener
    where TKind : ValueTweener<TKind, TValue>, new()
{
    public TValue from = default!;
    public TValue to = default!;

    public abstract TValue value { get; set; }

    /// <summary>Moves the object's value from where it is to another, starting now.</summary>
    public static TKind Begin(SceneObject go, float duration, TValue to)
    {
        var tween = Begin(go, duration);
        tween.from = tween.value;
        tween.to = to;
        if (duration > 0)
            return tween;
        tween.Sample(1, true);
        tween.Enabled = false;
        return tween;
    }

    /// <summary>The object's tween of this kind that no group plays, made if there is none, ready to play from the start.</summary>
    public static TKind Begin(SceneObject go, float duration)
    {
        var tween = go.Components.OfType<TKind>().FirstOrDefault(own => own.tweenGroup == 0) ?? go.Add<TKind>();
        tween.Prepare(duration);
        return tween;
    }

    /// <summary>Goes from one value to another, once, starting now.</summary>
    public void PlayOnce(TValue start, TValue end, float seconds)
    {
        (from, to, duration, style, playCount) = (start, end, seconds, Style.Count, 1);
        ResetToPlay();
    }

    /// <summary>Ends the tween, and leaves the object at a value.</summary>
    public void StopAt(TValue end)
    {
        Enabled = false;
        value = end;
    }

    public override void SetStartToCurrentValue() => from = value;

    public override void SetEndToCurrentValue() => to = value;

    public void SetCurrentValueToStart() => value = from;

    public void SetCurrentValueToEnd() => value = to;

    protected override void OnUpdate(float factor, bool isFinished) => value = Between(factor);

    protected abstract TValue Between(float factor);
}
