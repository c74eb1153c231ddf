/*
 * Plays tweens as routines and attaches actions that run once at their end. The RunTweenAni
 * overloads pass their arguments to Run, which sets the tween up, starts it and waits until it
 * stops. Run is an iterator, so nothing happens, not even the check for a running tween, until the
 * routine is stepped.
 */
using System.Collections;
using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui.Tweens;

public static class TweenExtensions
{
    /// <summary>Plays the tween and ends with it. One that is running already is left alone.</summary>
    public static IEnumerator RunTweenAni<TKind>(
        this ValueTweener<TKind, Vector3> tween, Vector3 from, Vector3 to, float duration, int playCount, bool forward,
        UITweener.Style style = UITweener.Style.Count, UITweener.Method method = UITweener.Method.Linear, Curve? animationCurve = null)
        where TKind : ValueTweener<TKind, Vector3>, new() =>
        Run(tween, from, to, duration, playCount, forward, style, method, animationCurve);

    /// <inheritdoc cref="RunTweenAni{TKind}"/>
    public static IEnumerator RunTweenAni(
        this TweenAlpha tween, float from, float to, float duration, int playCount, bool forward,
        UITweener.Style style = UITweener.Style.Count, UITweener.Method method = UITweener.Method.Linear, Curve? animationCurve = null) =>
        Run(tween, from, to, duration, playCount, forward, style, method, animationCurve);

    /// <summary>Calls the action the next time the tween ends, and only then.</summary>
    public static void AddOnFinishedRunOnce<TTween>(this TTween self, Action<TTween> action)
        where TTween : UITweener
    {
        self.onFinished += Finish;

        // Takes itself off before the action runs, so an action that plays the tween again is not
        // called a second time.
        void Finish(UITweener tween)
        {
            self.onFinished -= Finish;
            action(self);
        }
    }

    private static IEnumerator Run<TKind, TValue>(
        ValueTweener<TKind, TValue> tween, TValue from, TValue to, float duration, int playCount, bool forward,
        UITweener.Style style, UITweener.Method method, Curve? animationCurve)
        where TKind : ValueTweener<TKind, TValue>, new()
    {
        // Ends at once without waiting for the other run, and the new values are dropped.
        if (tween.Enabled)
            yield break;
        (tween.from, tween.to, tween.duration, tween.playCount) = (from, to, duration, playCount);
        (tween.style, tween.method) = (style, method);
        // Null keeps the curve that the tween already has.
        tween.animationCurve = animationCurve ?? tween.animationCurve;
        // Comes after the settings, so that the run starts with them.
        tween.ResetToPlay(forward);
        while (tween.IsRunning)
            yield return null;
    }
}
