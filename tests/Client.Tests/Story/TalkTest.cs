/*
 * Gives the talk tests a signed-in player who reads talks, ways to open a talk and wait for its
 * steps, and a record of warnings and endings. Open starts a talk of the sample, and Play uses it
 * to get a running window to which it adds the test's own steps. The record is filled by a handler
 * on the engine's log, attached in the constructor and removed in Dispose.
 */
using Assets.Modules.Dialog;
using Norv.Loggers;
using Vyr.Engine;
using Vyr.Story;

namespace Client.Tests.Story;

/// <summary>The hub of a player who reads the talks.</summary>
public abstract class TalkTest : SignedInScreenTest
{
    protected TalkTest()
    {
        Player.ReadsTalks = true;
        EngineLog.Written += Keep;
    }

    protected static Spot Tap => Spot.In<DialogWnd>("PlayNextDialog");

    protected List<string> Warnings { get; } = [];

    protected int Finished { get; private set; }

    /// <summary>
    /// The log's event is static, so without this the finished test would stay referenced and go on
    /// collecting the warnings of later ones.
    /// </summary>
    public override void Dispose()
    {
        EngineLog.Written -= Keep;
        base.Dispose();
    }

    protected static string LineOf(uint id) => Settings.Dialog.Find(id)!.Content;

    protected static T Part<T>(DialogWnd talk, string name)
        where T : Component => talk.Object.Find(name)!.Get<T>()!;

    /// <summary>
    /// True as soon as the step takes taps, even if it is still playing; AwaitRest also waits for
    /// the playing to end.
    /// </summary>
    protected static void AwaitStep(DialogWnd talk, uint id) => Player.WaitFor(() => talk.PlayingInfo.uDialogInfoID == id && talk.m_CanClick);

    protected static void AwaitRest(DialogWnd talk, uint id) => Player.WaitFor(() => talk.PlayingInfo.uDialogInfoID == id && talk is { m_CanClick: true, bPlaying: false });

    protected void Finish() => Finished++;

    /// <summary>Opens a talk of the sample and waits until it takes taps.</summary>
    protected DialogWnd Open(uint id, uint startFrom = 0)
    {
        Routine.StartFree(DialogWnd.Create(id, null, Finish, startFrom: startFrom));
        return Player.Await<DialogWnd>(talk => talk.m_CanClick);
    }

    /// <summary>Plays steps of the test's own, numbered from 1, each of which leads to the next unless it says otherwise.</summary>
    protected DialogWnd Play(params DialogInfo[] steps)
    {
        var talk = Open(1006);
        Player.WaitFor(() => !talk.bPlaying);
        // Three steps become 1, 2 and 3 and lead to 2, 3 and 4. No step has the number 4, so the
        // talk ends there.
        foreach (var (index, step) in steps.Index())
            (step.uDialogInfoID, step.uNextDialogId) = ((uint)index + 1, step.uNextDialogId == 0 ? (uint)index + 2 : step.uNextDialogId);
        talk.DialogInfoDatas.AddRange(steps);
        // The talk that is already open is bent to lead to step 1, and the tap then takes it
        // there. It has to be at rest first, or the tap would only complete its line.
        talk.PlayingInfo.uNextDialogId = 1;
        Player.Press(Tap);
        AwaitStep(talk, 1);
        return talk;
    }

    private void Keep(LogLevel level, string text)
    {
        if (level == LogLevel.Warning)
            Warnings.Add(text);
    }
}
