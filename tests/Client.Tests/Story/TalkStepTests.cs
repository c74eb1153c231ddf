/*
 * Checks what taps, buttons and waiting do to the steps of a talk: lines, narrations, titles,
 * answers, portraits, shakes and overlays. Some tests open a talk of the sample with Open, where
 * steps have ids such as 100105, and others hand their own steps to Play, which numbers them from
 * 1. Most of the care goes into timing: a test waits for a certain moment of a step, taps, and
 * often lets several seconds pass to see that nothing more happens. AwaitStep stops as soon as
 * taps are taken, AwaitRest only when the step has played out.
 */
using System.Numerics;
using Assets.Modules.Dialog;
using Vyr.Engine;
using Vyr.Story;

namespace Client.Tests.Story;

public sealed class TalkStepTests : TalkTest
{
    /// <summary>
    /// These are ids in the sample's dialog settings, except Missing: it and the four numbers after
    /// it must stay without a line there.
    /// </summary>
    private const uint Line = 100104, OtherLine = 100602, Narration = 100102, Title = 100107, Missing = 999999;

    /// <summary>Somebody whose entrance takes a while.</summary>
    private static DialogHeroInfo Late => new() { uDialogHeroInfoId = 9, uDialogHeroId = 10003, cHeroPosType = 6, cDebutFuncType = (byte)InOutFuncType.Walk };

    [Fact]
    public void ATapCompletesTheLineAndTheNextMovesOn()
    {
        var talk = Open(1001, startFrom: 5);
        var words = Part<Text>(talk, "TalkDialog");
        // The taps have to land while the line is still being written, so the wait asks for a few
        // letters but not many.
        Player.WaitFor(() => words is { IsRunning: true, ShownLength: > 3 and < 20 });
        Assert.Equal(("Marin", true, false), (Player.Read(talk, "TalkName"), Player.Sees<DialogWnd>("TalkPos6"), Player.Sees<DialogWnd>("DialogFinPic")));

        // The second press of a double tap must not count as a wish to go on: three seconds later
        // the step is still 100105, now with its whole line.
        Player.PressTwice(Tap);
        Player.Pass(3);
        Assert.Equal((100105u, LineOf(Line), true), (talk.PlayingInfo.uDialogInfoID, words.Content, words.ShownLength >= words.Length));
        Assert.True(Player.Sees<DialogWnd>("DialogFinPic"));

        Player.Press(Tap);
        Assert.Equal("The harbour's healer", Player.Read(talk, "HeroOtherName"));
        Assert.Empty(talk.Charas);
        // The card of the hero has a button of its own, and the talk goes on to 100107 once that
        // is pressed.
        Player.Press(talk, "HeroShowCloseBtn");
        AwaitStep(talk, 100107);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NoTapCutsAVoiceOffForWhoWantsToHearIt(bool isMuted)
    {
        // The mute decides what the tap may do: a voice that can be heard keeps the line from
        // being completed, and a muted one doesn't, although the option is set in both cases.
        Vyr.Sound.SoundManager.VoiceMute = isMuted;
        var options = Get<Vyr.Runtime.PlayerSetting>();
        (options.CommonSetting!.DetailSettingMode, options.DetailSetting!.DontSkipVoice) = (true, true);
        var talk = Open(1001, startFrom: 5);
        var words = Part<Text>(talk, "TalkDialog");
        Player.WaitFor(() => words is { IsRunning: true, ShownLength: 1 });
        // The voice is shorter than the time to take aim.
        Player.PressInVain(Tap);
        Assert.Equal(!isMuted, words.ShownLength < words.Length);

        // The protection must end at some time, so taps are repeated until the talk has moved on.
        Player.PressUntil(Tap, () => talk.PlayingInfo.uDialogInfoID != 100105);
    }

    [Fact]
    public void AnAnswerChoosesTheWayAndNoTapPassesOverIt()
    {
        var talk = Open(1001, startFrom: 7);
        // The portrait is remembered to show that the next step keeps the same object and doesn't
        // build a new one.
        var marin = talk.Charas[1];
        // Three taps are enough to complete the line and then try to pass the answers, which must
        // all still be there.
        for (var tap = 0; tap < 3; tap++)
            Player.Press(Tap);
        Assert.Equal([LineOf(100110), LineOf(100111)], Player.All<DialogOption>().Select(option => Player.Read(option)));

        // The double press has to count as one choice, and the second answer leads to 100109.
        Player.PressTwice(Player.All<DialogOption>()[1]);
        AwaitRest(talk, 100109);
        Assert.False(Player.Sees<DialogOption>());
        Assert.Same(marin, talk.Charas[1]);
    }

    [Fact]
    public void AutoModeGoesOnUntilATapOrTheLog()
    {
        // Step 2 has only a narration, so the automatic mode has to get past both kinds of text to
        // reach step 3.
        var talk = Play(new() { uTalkSettingId = OtherLine }, new() { uNarrationSettingId = Narration }, new() { uTalkSettingId = Line }, new() { uTalkSettingId = OtherLine });
        AwaitRest(talk, 1);
        Player.Press(talk, "AutoBtn");
        AwaitStep(talk, 3);
        var words = Part<Text>(talk, "TalkDialog");
        // More than 8 letters must be out before the log opens. Otherwise the check below, that
        // the line starts over with 0 to 2 letters, could not be told from a line that simply went
        // on.
        Player.WaitFor(() => words is { IsRunning: true, ShownLength: > 8 and < 20 });

        Player.Press(talk, "OpenLogBtn");
        Player.Pass(10);
        // The first entry, 100601, belongs to the talk that Play opens before it adds the test's
        // steps. Step 4 is absent, since ten seconds with the log open did not carry the talk on.
        Assert.Equal([100601, OtherLine, Narration, Line], Player.All<DialogLogUnit>().Select(entry => entry.m_Dialog!.Id));
        Assert.False(talk.bAuto || Player.Sees<DialogWnd>("AutoSelect"));
        Assert.Equal(0, Part<ScrollView>(talk, "Scroller").VerticalPosition, 0.01f);

        Player.Press<DialogLogWnd>("CloseBtn");
        Assert.InRange(words.ShownLength, 0, 2);
        // Closing the log doesn't bring the automatic mode back, so the line finishes and the talk
        // stays on step 3.
        Player.Pass(10);
        Assert.Equal((3u, false), (talk.PlayingInfo.uDialogInfoID, talk.bPlaying));
    }

    [Theory]
    [InlineData(InType.None, 3)]
    [InlineData(InType.MoveIn, 2)]
    [InlineData(InType.AlphaIn, 2.5f)]
    public void ATitleStaysItsTimeWhateverIsTapped(InType entrance, float seconds)
    {
        // The time is measured from the moment the title is visible until it is gone, with taps
        // all the while. How long it stays depends on the entrance alone, within 0.2 seconds.
        var talk = Play(new() { uTitleSettingId = Title, cInType = (byte)entrance }, new() { uTalkSettingId = Line });
        Player.WaitFor(() => talk.TitleArea.Active);
        var start = Clock.Time;
        Player.PressUntil(Tap, () => !talk.TitleArea.Active);
        Assert.Equal(seconds, Clock.Time - start, 0.2);
        AwaitStep(talk, 2);
    }

    [Fact]
    public void ATapAfterANarrationLeavesNothingOfItsStepRunning()
    {
        // A step with a narration and a line takes two taps to leave: the first shows its line and
        // the second the next step. The looping sound would go on for ever if the first tap didn't
        // stop it.
        var talk = Play(new() { uNarrationSettingId = Narration, uTalkSettingId = Line, pTalkSEId = "battle\\bell", bTalkSELoop = true }, new() { uTalkSettingId = OtherLine });
        Player.WaitFor(() => Player.Sees<DialogWnd>("NarrationFinPic"));
        // Without this check, the later ones for silence would also pass if the bell had never
        // rung.
        Assert.Contains(Player.All<SoundSource>(), source => source is { Loop: true, Clip.Name: "bell" });
        foreach (var line in new[] { Line, OtherLine })
        {
            Player.Press(Tap);
            // Ten seconds leave time for a routine that was not stopped to bring back the
            // narration or change the line.
            Player.Pass(10);
            Assert.Equal((LineOf(line), false), (Player.Read(talk, "TalkDialog"), talk.NarrationArea.Active));
            Assert.DoesNotContain(Player.All<SoundSource>(), source => source.Clip?.Name == "bell");
        }
    }

    [Theory]
    [InlineData("PlayNextDialog")]
    [InlineData("AutoBtn")]
    public void AHurriedNarrationIsStillFollowedByItsLineAndAnswers(string button)
    {
        var talk = Play(new DialogInfo
        {
            cActionEffectType = (byte)ActionEffectType.Casting, uNarrationSettingId = Narration, uTalkSettingId = Line, uOption1TalkId = OtherLine,
        });
        // This tap comes during the narration and may only hurry it. Five seconds later it is
        // still the narration that is shown, without answers.
        Player.Press(Tap);
        Player.Pass(5);
        Assert.Equal((LineOf(Narration), false), (Player.Read(talk, "NarrationDialog"), Player.Sees<DialogOption>()));

        // Going on by hand and switching to the automatic mode must both lead through the line to
        // the answer, and not past them to the next step.
        Player.Press(talk, button);
        Player.Await<DialogOption>();
        Assert.Equal(LineOf(Line), Player.Read(talk, "TalkDialog"));
    }

    [Fact]
    public void NoTapMakesAStepWithoutWordsWaitOrLoseItsCard()
    {
        // Late makes a new object each time it is read, so the steps don't share one. The first
        // step has nothing but the entrance, so a tap may end it; the second also has a title,
        // which must still come after a tap during the entrance.
        var talk = Play(new() { aDialogHeros = [Late] }, new() { uTitleSettingId = Title, aDialogHeros = [Late] }, new() { uTalkSettingId = Line });
        Player.Press(Tap);
        AwaitStep(talk, 2);
        Player.Press(Tap);
        Player.WaitFor(() => talk.TitleArea.Active);
        AwaitStep(talk, 3);
    }

    [Fact]
    public void WhatLacksItsLineIsLeftOutWithOneWarning()
    {
        // Each step asks for a different missing id, so five warnings mean one for each. The last
        // step also has an answer that exists, and the talk must still come to its end and report
        // it just once.
        Play(
            new() { uTalkSettingId = Missing }, new() { uNarrationSettingId = Missing + 1 }, new() { uTitleSettingId = Missing + 2 },
            new() { uShowHeroTalkId = Missing + 3, uShowHeroId = 10001 }, new() { uOption1TalkId = Missing + 4, uOption2TalkId = Line });
        Player.AwaitGone<DialogWnd>();
        Assert.Equal((1, 5), (Finished, Warnings.Count(text => text.Contains("dialog setting not found"))));
    }

    [Fact]
    public void ATapDuringAnEntranceLeavesThePortraitAtItsPlace()
    {
        var talk = Play(new DialogInfo { uTalkSettingId = Line, aDialogHeros = [Late] });
        // The tap comes during the walk, and half a second later the portrait must be fully
        // visible at the zero point of its place, not left on the way there.
        Player.Press(Tap);
        Player.Pass(0.5f);
        Assert.Equal((Vector3.Zero, 1), (talk.Charas[0].Object.LocalPosition, talk.Charas[0].Get<CanvasGroup>()!.Alpha));
        Assert.Equal(LineOf(Line), Player.Read(talk, "TalkDialog"));
    }

    [Theory]
    [InlineData(ShakeEffectType.UpDown, 0, 5)]
    [InlineData(ShakeEffectType.LeftRight, 15, 0)]
    [InlineData(ShakeEffectType.Fall, 30, 10)]
    public void AShakeKeepsToItsAxesAndEndsWithItsSoundWhenCutShort(ShakeEffectType kind, float x, float y)
    {
        var talk = Play(new DialogInfo { uTalkSettingId = 100101, cShakeEffectType = (byte)kind, pShakeSEId = "battle/earth" });
        // Keeps the largest distance from the middle on each axis, whatever the direction, over 18
        // frames of 1/30 second, which is 0.6 seconds.
        var reach = Vector3.Zero;
        for (var frame = 0; frame < 18; frame++, Player.Pass(1f / 30))
            reach = Vector3.Max(reach, Vector3.Abs(talk.ActionArea.LocalPosition));
        // A shake must reach at least a sixth of its limit and not pass it: for LeftRight that is
        // 2.5 to 15 across. A limit of 0 leaves only 0, so the other axis has to stay still.
        Assert.InRange(reach.X, x / 6, x);
        Assert.InRange(reach.Y, y / 6, y);

        Player.Press(Tap);
        Player.Pass(0.1f);
        Assert.Equal(Vector3.Zero, talk.ActionArea.LocalPosition);
        Assert.DoesNotContain(Player.All<SoundSource>(), source => source.Clip?.Name == "earth");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnActionsSoundLoopsIfItIsToldTo(bool loops)
    {
        // The loop flag of the step has to arrive at the source that plays the clip, in both
        // settings.
        Play(new DialogInfo { uTalkSettingId = 100101, cActionEffectType = (byte)ActionEffectType.Casting, pActionSEId = "battle/earth", bActionSELoop = loops });
        Assert.Equal(loops, Player.Await<SoundSource>(source => source.Clip?.Name == "earth").Loop);
    }

    [Fact]
    public void AMemoryGreysTheStageUntilAStepEndsIt()
    {
        var talk = Open(1001);
        var layer = Part<CanvasGroup>(talk, "ActionCamera");
        Assert.Equal((true, 1), (layer.Enabled, layer.Effect!.Grey));
        // The next step ends the memory, and then the layer must be switched off and no ColorGrade
        // be left in sight.
        Player.PressUntil(Tap, () => talk.PlayingInfo.uDialogInfoID == 100102);
        Assert.False(layer.Enabled || Player.Sees<ColorGrade>());
    }

    [Fact]
    public void EachOverlayTakesThePlaceOfTheOneBefore()
    {
        // GetValues sorts by value, so Reverse puts the lowest kind last, and it is reached with
        // an overlay already shown before it.
        var kinds = Enum.GetValues<SettingEffectType>().Reverse().ToArray();
        var talk = Play([.. kinds.Select(kind => new DialogInfo { uTalkSettingId = 100101, cSettingEffectType = (byte)kind })]);
        var seen = new List<string>();
        for (var step = 1u; step <= kinds.Length; step++)
        {
            Player.PressUntil(Tap, () => talk.PlayingInfo.uDialogInfoID == step);
            AwaitStep(talk, step);
            // Every step adds all overlays visible at that time. If an old one stayed beside the
            // new one, the sum would exceed the number of kinds less the one that shows nothing;
            // if one failed to change, a name would come twice.
            seen.AddRange(Player.All<ColorGrade>().Select(overlay => overlay.Object.Name));
        }

        Assert.Equal((kinds.Length - 1, kinds.Length - 1), (seen.Count, seen.Distinct().Count()));
    }

    [Fact]
    public void AMemoryGreysItsMapAndLeavesNoCameraGrey()
    {
        Assert.Equal(1, Open(1041).m_battleBase!.m_BCamera.Effect?.Grey);
        Player.Press<DialogWnd>("SkipBtn");
        Player.AwaitGone<DialogWnd>();
        // Looks at all cameras and not only the map's, since the effect must not outlive the talk
        // on any of them.
        Assert.All(Camera.All, camera => Assert.Null(camera.Effect));
    }
}
