/*
 * Checks the curves, play styles, delay and grouping of tweens. One scale tween from 0 to 10
 * serves all tests; it starts switched off, so nothing moves until a test samples or plays it, and
 * its X value reads as ten times the progress. Ends are counted through onFinished.
 */
using System.Numerics;
using Engine.Tests;
using Vyr.Engine;
using Vyr.Ui.Tweens;

namespace Client.Tests.Ui;

public sealed class TweenTests : EngineTest
{
    private readonly TweenScale tween;
    private int finished;

    public TweenTests()
    {
        tween = new SceneObject("Tweened").Add<TweenScale>();
        tween.Enabled = false;
        (tween.from, tween.to) = (Vector3.Zero, new Vector3(10));
        tween.onFinished += _ => finished++;
    }

    [Theory]
    [InlineData(UITweener.Method.Linear, false, 5)]
    [InlineData(UITweener.Method.EaseIn, false, 2.9289)]
    [InlineData(UITweener.Method.EaseIn, true, 0.8579)]
    [InlineData(UITweener.Method.EaseOut, false, 7.0711)]
    [InlineData(UITweener.Method.EaseInOut, true, 5)]
    [InlineData(UITweener.Method.BounceIn, false, 7.6564)]
    public void EasesTheMiddle(UITweener.Method method, bool steeper, double expected)
    {
        (tween.method, tween.steeperCurves) = (method, steeper);
        // Halfway, EaseIn gives 1 - sin(45°) = 0.2929, and the steeper curve squares that to
        // 0.0858. EaseOut gives sin(45°) = 0.7071.
        tween.Sample(0.5f, false);
        Assert.Equal(expected, tween.value.X, 0.001);
    }

    [Theory]
    [InlineData(UITweener.Style.Count, 1, true, 1.1, 1, 10)]
    [InlineData(UITweener.Style.Count, 1, false, 1.1, 1, 0)]
    [InlineData(UITweener.Style.Count, 3, true, 2.5, 0, 5)]
    [InlineData(UITweener.Style.Count, 3, true, 3.3, 1, 10)]
    [InlineData(UITweener.Style.PingPongCount, 1, true, 2.2, 1, 0)]
    [InlineData(UITweener.Style.PingPongLoop, 1, true, 7.5, 0, 5)]
    [InlineData(UITweener.Style.Loop, 1, true, 7.5, 0, 5)]
    public void RunsToItsEnd(UITweener.Style style, int count, bool forward, double seconds, int ends, double expected)
    {
        (tween.style, tween.playCount) = (style, count);
        tween.ResetToPlay(forward);
        // Thirty steps make a second and a run lasts one second, so 2.5 seconds of three runs stop
        // halfway through the last. A PingPongCount of 1 is there and back, two seconds in all.
        Step((int)Math.Round(seconds * 30));
        Assert.Equal(ends, finished);
        Assert.Equal(ends == 0, tween.Enabled);
        // One frame moves the value by a third, so 0.5 allows for being a frame off.
        Assert.Equal(expected, tween.value.X, 0.5);
    }

    [Fact]
    public void WaitsItsDelayAgainAfterAPause()
    {
        tween.delay = 0.5f;
        tween.ResetToPlay();
        Step(12);
        tween.Enabled = false;
        tween.Enabled = true;
        // Twelve frames are 0.4 s. Had the delay gone on from before the pause, 0.8 s would have
        // passed and the tween would be moving; eighteen frames after the pause, 0.6 s, it does.
        Step(12);
        Assert.Equal(0, tween.value.X);
        Step(6);
        Assert.True(tween.value.X > 0);
    }

    [Fact]
    public void BeginsWithoutTimeAtTheEnd()
    {
        var group = tween.Object.Add<CanvasGroup>();
        // With a duration of 0 the end value is set at once and the tween comes back switched off.
        Assert.False(TweenAlpha.Begin(tween.Object, 0, 0.5f).Enabled);
        Assert.Equal(0.5f, group.Alpha);
    }

    [Fact]
    public void GroupPlaysItsNumberOnly()
    {
        tween.tweenGroup = 2;
        var other = tween.Object.Add<TweenPosition>();
        other.Enabled = false;
        var group = tween.Object.Add<TweenGroup>();
        group.tweenGroup = 2;
        group.ResetToPlay();
        Assert.True(tween.Enabled);
        // This one kept its default group number, so the group must leave it alone.
        Assert.False(other.Enabled);
    }
}
