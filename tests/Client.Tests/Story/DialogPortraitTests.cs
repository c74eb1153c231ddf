/*
 * Moves single portraits of a talk in, out and about, and measures how long each motion holds the
 * talk. Show opens a portrait for hero 10001, and Time runs one of its motions until bReAction
 * drops. The tests then compare place, opacity, colour and clips with what the motion should
 * leave.
 */
using System.Collections;
using System.Numerics;
using Assets.Modules.Dialog;
using Client.Tests.Hub;
using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Story;

namespace Client.Tests.Story;

public sealed class DialogPortraitTests : MainScreenTest
{
    private const byte Left3 = (byte)HeroPosType.Left3;

    /// <summary>
    /// The last two numbers are the distance from the place of the portrait at -480 to where it
    /// comes from: Walk with -720 begins at -480 - 720 = -1200.
    /// </summary>
    [Theory]
    [InlineData(InOutFuncType.Step, true, 0.2f, 0, 0)]
    [InlineData(InOutFuncType.Walk, true, 1.6f, -720, 0)]
    [InlineData(InOutFuncType.Run, false, 2.35f, 720, 0)]
    [InlineData(InOutFuncType.Fly, true, 1.1f, -2000, 2000)]
    [InlineData(InOutFuncType.UpDown, true, 1.1f, 0, -300)]
    public void EntersAndLeavesTheSameWay(InOutFuncType way, bool isLeft, float seconds, float x, float y)
    {
        var portrait = Show(new() { cHeroPosType = Left3, cDebutFuncType = (byte)way, cExitFuncType = (byte)way, bDebutSideLeft = isLeft, bExitSideLeft = isLeft });
        var (place, far) = (new Vector3(-480, 0, 0), new Vector3(x - 480, y, 0));

        // The check inside runs before the first frame of the motion, while the portrait is still
        // at its far point.
        Assert.Equal(seconds, Time(portrait, portrait.DebutActionFunc, () => Assert.Equal(far, portrait.Object.LocalPosition)), 0.15f);
        Assert.Equal((place, 1), (portrait.Object.LocalPosition, portrait.Get<CanvasGroup>()!.Alpha));
        Assert.Equal(seconds, Time(portrait, portrait.ExitActionFunc), 0.15f);
        Assert.Equal((far, 0), (portrait.Object.LocalPosition, portrait.Get<CanvasGroup>()!.Alpha));
        // Is null only if both are: a motion that has been played is not offered again.
        Assert.Null(portrait.DebutActionFunc ?? portrait.ExitActionFunc);
    }

    /// <summary>
    /// The last number is the x at the end: kinds that travel reach the centre at 0, the others
    /// return to -480. Hurt holds the talk for no time at all.
    /// </summary>
    [Theory]
    [InlineData(ReActionFuncType.Shock, 0.4f, -480)]
    [InlineData(ReActionFuncType.Move, 0.9f, 0)]
    [InlineData(ReActionFuncType.SlowMove, 1.8f, 0)]
    [InlineData(ReActionFuncType.LeftAvoid, 0.75f, -480)]
    [InlineData(ReActionFuncType.Nod, 0.45f, -480)]
    [InlineData(ReActionFuncType.ShakeHead, 0.8f, -480)]
    [InlineData(ReActionFuncType.CatWalk, 3.5f, 0)]
    [InlineData(ReActionFuncType.Hurt, 0, -480)]
    public void AReactionHoldsTheTalkForItsTimeAndEndsInPlace(ReActionFuncType kind, float seconds, float x)
    {
        var portrait = Show(new() { cHeroPosType = Left3, cReActionFuncType = (byte)kind, cReActionHeroPosType = (byte)HeroPosType.Center, bHeroShadow = true });
        Assert.Equal(seconds, Time(portrait, portrait.ReActionFunc), 0.15f);
        // Leaves time for effects that outlast the hold, before the colour is checked.
        Pass(0.6f);
        Assert.Equal((new Vector3(x, 0, 0), Color.White), (portrait.Object.LocalPosition, portrait.Look.Figure!.Color));
        // After a reaction that travels, a reset must keep the new place and not bring back the
        // old one.
        portrait.ResetPos();
        Assert.Equal(x, portrait.Object.LocalPosition.X);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AReactionThatIsCutShortLetsTheTalkGoOn(bool byReset)
    {
        var portrait = Show(new() { cHeroPosType = Left3, cReActionFuncType = (byte)ReActionFuncType.RightAvoid });
        var reaction = Screen.StartRoutine(portrait.ReActionFunc!);
        Step(3);
        // However the reaction is cut short, bReAction must drop, or a talk that waits for it
        // would stand still for good.
        if (!byReset)
            reaction.Stop();
        else
            portrait.ResetPos();
        Assert.False(portrait.bReAction);
        // Resets in both cases, and a second time in one of them; the portrait must end at its own
        // place and stay there.
        portrait.ResetPos();
        Pass(0.4f);
        Assert.Equal(-480, portrait.Object.LocalPosition.X);
    }

    [Fact]
    public void KeepsItsFigureForAnotherExpressionAndLiesByItsDepth()
    {
        var (front, back) = (Show(new() { nDepth = 7 }), Show(new() { nDepth = 3 }));
        // A greater depth lies in front, which here means a later place among the siblings.
        Assert.True(front.Object.SiblingIndex > back.Object.SiblingIndex);
        var figure = front.Look.Figure!;
        front.SetMouthAction();

        // The hero stays the same, so the figure must be kept, and the mouth that was set to talk
        // goes on talking under the new expression.
        Screen.StartRoutine(front.UpdateData(new() { uDialogHeroId = 10001, cHeroExpressionType = (byte)ExpressionType.Angry, cHeroReverseType = 3, cHeroPosType = 12 }));
        Pass(0.5f);
        Assert.Same(figure, front.Look.Figure);
        // Reads the clips on tracks 0 to 4 in order; track 2 is the mouth.
        Assert.Equal("wt01 eye_open mouth_talk brow_angry anger", string.Join(' ', Enumerable.Range(0, 5).Select(figure.ClipOn)));
        Assert.Equal((new Vector3(720, 200, 0), 0.6f), (front.Object.LocalPosition, figure.Color.R));

        front.CloseMouthAction();
        // With the talking over, the mouth takes the shape that belongs to the angry expression.
        Assert.Equal("mouth_shout", figure.ClipOn(2));
        StepUntilDone(Screen.StartRoutine(front.UpdateData(new() { uDialogHeroId = 10002 })));
        // Another hero needs another figure: the old one is destroyed, and nothing of the anger on
        // track 4 passes to the new one.
        Assert.False(figure.Alive());
        Assert.Equal("", front.Look.Figure!.ClipOn(4));
    }

    private static DialogCharaSetObj Show(DialogHeroInfo info)
    {
        var portrait = Layouts.Open<DialogCharaSetObj>(DialogCharaSetObj.Layout, Screen.Object);
        // Sets the hero on the object passed in, so callers need to give only what matters to
        // them.
        info.uDialogHeroId = 10001;
        portrait.SetData(info);
        Step();
        return portrait;
    }

    private static float Time(DialogCharaSetObj portrait, IEnumerator? motion, Action? atFirst = null)
    {
        Screen.StartRoutine(motion!);
        atFirst?.Invoke();
        var frames = 0;
        // Counts the frames for which the talk is held; the limit of 300, ten seconds, ends a
        // motion that never lets go.
        for (; portrait.bReAction && frames < 300; frames++)
            Step();
        // A frame is a thirtieth of a second, so the 0.15 that the tests allow is between four and
        // five frames.
        return frames / 30f;
    }
}
