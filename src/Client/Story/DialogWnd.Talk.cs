using System.Collections;

namespace Vyr.Story;

// PENDING(talks)
public sealed partial class DialogWnd
{
    /// <summary>Begins the text phase of the playing step; the stage calls it when its actions are over.</summary>
    private void StartTalk() => PrintTalkStr = StartRoutine(PrintDialogString());

    private IEnumerator PrintDialogString() { yield break; }

    private void CloseTalkArea() { }

    private IEnumerator CloseNarrationArea() { yield break; }

    private IEnumerator SetSettingEffect(byte type) { yield break; }

    private void GetPostProcessLayer() { }

    private void OpenPostProcess() { }

    private void CheckPostProcess() { }
}
