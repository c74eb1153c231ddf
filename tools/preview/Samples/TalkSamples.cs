/*
 * Opens a talk at a given step and runs the clock until there is something to see. Derived samples
 * choose Step and Seconds, and TalkLogSample goes on to press buttons of the dialog.
 */
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Story;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

/// <summary>A step of the opening talk, or of the talk and step that the variable TALK names, as in "1005 2".</summary>
internal class TalkSample : VyrMainSample
{
    protected virtual uint Step => 5;

    protected virtual float Seconds => 6;

    /// <summary>
    /// Calls the button's handler directly, so the dialog must be open and the button must have a
    /// listener.
    /// </summary>
    protected static void Press(string button) => WindowHost.Find<DialogWnd>()!.Object.Find(button)!.Get<Button>()!.Clicked!();

    protected override void Go(MainScreen screen)
    {
        // Only exactly two numbers count: "1005 2" opens talk 1005 at step 2 and waits no time.
        // With one number, or none, talk 1001 runs with Step and Seconds. Anything that isn't a
        // number makes uint.Parse throw.
        uint[] asked = [.. Environment.GetEnvironmentVariable("TALK")?.Split(' ').Select(uint.Parse) ?? []];
        var (talk, step, seconds) = asked is [var id, var number] ? (id, number, 0f) : (1001u, Step, Seconds);
        Routine.StartFree(DialogWnd.Create(talk, null, null, startFrom: step));
        for (var end = Clock.Time + seconds; Clock.Time < end;)
            Loop.Step(1f / 30);
    }
}

internal sealed class TalkNarrationSample : TalkSample
{
    protected override uint Step => 1;
}

internal sealed class TalkHeroShowSample : TalkSample
{
    protected override uint Step => 6;

    protected override float Seconds => 4;
}

internal sealed class TalkOptionsSample : TalkSample
{
    protected override uint Step => 7;
}

internal sealed class TalkLogSample : TalkSample
{
    protected override uint Step => 1;

    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        Press("AutoBtn");
        // 1300 frames of a thirtieth are about 43 seconds, in which the talk runs on by itself and
        // the log gains lines.
        for (var frame = 0; frame < 1300; frame++)
            Loop.Step(1f / 30);
        Press("OpenLogBtn");
    }
}
