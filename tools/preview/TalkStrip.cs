/*
 * Plays a talk in the editor mode of its window and draws each step at which it waits for a click.
 * Take steps the loop until such a step comes, and Read draws it, clicks on and returns once the
 * talk has left it. Strip.Join then lays the frames out, so at least one is needed.
 */
using Vyr.Engine;
using Vyr.Story;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

/// <summary>A talk as its reader sees it: a frame of each step that rests, in the order of the script.</summary>
internal static class TalkStrip
{
    private const string Folder = "DialogVyr/";
    private const float Settling = 1.5f;
    private const float LongestTalk = 900;

    public static bool IsTalk(string path) => path.StartsWith(Folder, StringComparison.Ordinal);

    public static Picture Take(OffScreen screen, string path)
    {
        // Needs a path that IsTalk accepts, since the prefix is cut off by its length:
        // "DialogVyr/12" gives 12.
        if (!uint.TryParse(path[Folder.Length..], out var id))
            throw new InvalidOperationException($"'{path}' names no talk.");
        Shot.Open("Scenes/VyrMain", new Options());
        Routine.StartFree(DialogWnd.Create(id, null, null, editor: true));
        List<Picture> frames = [];
        while (Clock.Time < LongestTalk)
        {
            Loop.Step();
            if (WindowHost.Find<DialogWnd>() is not { } talk)
                continue;
            if (talk.ReadyToSkip)
                break;
            if (talk is { m_CanClick: true, bPlaying: false })
                frames.Add(Read(screen, talk));
        }

        Loop.End();
        return frames.Count > 0 ? Strip.Join(frames) : throw new InvalidOperationException($"The talk {id} has nothing to read.");
    }

    /// <summary>Draws the resting step and goes on to the one that follows it in the script, whatever is answered.</summary>
    private static Picture Read(OffScreen screen, DialogWnd talk)
    {
        for (var end = Clock.Time + Settling; Clock.Time < end;)
            Loop.Step();
        foreach (var problem in TextCheck.Run())
            EngineLog.Warning(problem);
        var (frame, step) = (screen.Draw(), talk.PlayingInfo);
        // The next step is the one listed after this one, or 0 after the last. In a list 5, 9, 7,
        // step 5 leads to 9 even if it pointed to 7.
        step.uNextDialogId = talk.DialogInfoDatas.SkipWhile(other => other != step).ElementAtOrDefault(1)?.uDialogInfoID ?? 0;
        var option = talk.Object.GetBelow<DialogOption>();
        option?.SetData(step.uNextDialogId, "");
        (option?.Object ?? talk.Object.Find("PlayNextDialog")!).Get<Button>()!.Clicked!();
        // Without this wait, Take could meet the same step again and draw it twice.
        while (talk.PlayingInfo == step && !talk.ReadyToSkip)
            Loop.Step();
        return frame;
    }
}
