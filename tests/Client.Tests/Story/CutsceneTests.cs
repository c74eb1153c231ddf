/*
 * Plays the prologue and follows its timeline, which pauses at the end of a line until the player
 * taps. The constructor loads the scene and waits until the timeline plays, so each test begins
 * with it running. Times are those of the timeline, and not of the clock, which the speed button
 * changes.
 */
using Vyr.Engine;
using Vyr.Story;

namespace Client.Tests.Story;

/// <summary>The prologue, for a player who has signed in.</summary>
public sealed class CutsceneTests : SignedInScreenTest
{
    private readonly DialogUI _cutscene;
    private readonly TimelinePlayer _director;

    public CutsceneTests()
    {
        Layouts.LoadScene("Scene/Prologue");
        _cutscene = Player.Await<DialogUI>();
        _director = _cutscene.Object.GetBelow<TimelinePlayer>()!;
        Player.WaitFor(() => _director.State == TimelineState.Playing);
    }

    private string Words => Part<Text>("Words").Content;

    /// <summary>
    /// The box is the parent of the text, and its group fades both together.
    /// </summary>
    private float BoxAlpha => _cutscene.Object.Find("Words")!.Parent!.Get<CanvasGroup>()!.Alpha;

    [Fact]
    public void ALineIsTypedEvenlyAndWaitsForATapWhileTheFiguresGoOn()
    {
        var line = Settings.Dialog.Find(100101u)!.Content;
        Assert.Equal(0, BoxAlpha);
        // The first line is typed from 1.5 to 7, so at 1.5 + 5.5 / 2 = 4.25 half of its letters
        // must be there; two more are allowed for the frame that passes the mark.
        Player.WaitFor(() => _director.Time >= 1.5 + 5.5 / 2);
        Assert.InRange(Words.Length, line.Length / 2, line.Length / 2 + 2);
        Player.Pass(5);
        // The timeline must stand at exactly 7, not at the frame time that went beyond it.
        Assert.Equal((TimelineState.Paused, 7, line, 1), (_director.State, _director.Time, Words, BoxAlpha));
        var pose = Part<Image>("Rowan").Sprite;
        // Times out if the figure stands still with the paused timeline.
        Player.WaitFor(() => Part<Image>("Rowan").Sprite != pose);

        // A tap into a line passes over the rest of it, and over its stop.
        Player.Press<DialogUI>("ScreenClickBtn");
        Player.WaitFor(() => _director.Time > 9.5);
        Assert.Equal("Marin", Part<Text>("SpeakerName").Content);
        Player.Press<DialogUI>("ScreenClickBtn");
        // The tap fell within the second line, so the next pause is the one after it, at 17.5.
        Player.WaitFor(() => _director.State == TimelineState.Paused);
        Assert.Equal((17.5, "Rowan"), (_director.Time, Part<Text>("SpeakerName").Content));
    }

    [Fact]
    public void AtDoubleSpeedLinesAreStillWholeAndAutoModeRunsToTheEnd()
    {
        Player.Press<DialogUI>("SpeedBtn");
        Assert.Equal((2, "×2"), (Clock.Scale, Player.Read<DialogUI>("SpeedBtnText")));
        // Coarse frames at double speed take large strides over the typing and the stop, and the
        // line must still come out whole.
        for (var frame = 0; frame < 100; frame++)
            Loop.Step(0.1f);
        Assert.Equal(Settings.Dialog.Find(100101u)!.Content, Words);

        Player.Press<DialogUI>("Toggle");
        Player.WaitFor(() => _cutscene.isEnd);
        // The double speed belongs to the cutscene and must not outlast it.
        Assert.Equal((1, "night"), (Clock.Scale, Part<Image>("Sky").Sprite!.Name));
    }

    [Fact]
    public void SkippingEndsOnTheTitle()
    {
        Player.Press<DialogUI>("SpeedBtn");
        Player.Press<DialogUI>("SkipBtn");
        Player.Pass(0.2f);
        Assert.Equal((true, 1, 1), (_cutscene.isEnd, Clock.Scale, Part<CanvasGroup>("Card").Alpha));
    }

    private T Part<T>(string name)
        where T : Component => _cutscene.Object.Find(name)!.Get<T>()!;
}
