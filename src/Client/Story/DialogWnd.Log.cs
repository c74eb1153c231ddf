using Vyr.Engine;

namespace Vyr.Story;

// Looking back at what was said.
public sealed partial class DialogWnd
{
    [Wired] private SceneObject LogMessageArea = null!;
    [Wired] private DialogLogWnd DialogLogWnd = null!;

    /// <summary>Speech box and narration, which are out of sight while the log is open.</summary>
    [Wired] private CanvasGroup Words = null!;

    private void ClickShowLog()
    {
        ChangeAutoPic(false);
        (LogMessageArea.Active, Words.Alpha) = (true, 0);
        if (!PrintingTalk)
            return;
        InterruptTalk();
    }

    private void CloseShowLog()
    {
        (LogMessageArea.Active, Words.Alpha) = (false, 1);
        if (!PrintDialogStringStop || ReadyToSkip)
            return;
        PrintTalkStr?.Stop();
        Print(ContinuePrintTalk());
    }
}
