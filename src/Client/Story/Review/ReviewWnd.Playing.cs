/*
 * Plays the talk of a review entry over the hub. PlayReview checks the entry and starts Play,
 * which covers the screen and creates the dialog window with SetDialog and, for a plain talk,
 * ExitDialog as callbacks. SetDialog hides this window and the status bar, and ExitDialog brings
 * them back with the hub's music and effects.
 */
using System.Collections;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Story;

namespace SettingSpace;

// The window waits unseen while a talk plays. One on a battle map ends in a new hub, which opens the window anew.
public sealed partial class ReviewWnd
{
    private Routine? _playing;

    public void PlayReview(GroupObj entry)
    {
        // Refuses comes last because it shows a tip, which a click during a running start must not
        // do.
        if (_chapter == null || _playing is { IsRunning: true } || Refuses(_locks.Of(entry)))
            return;
        if (entry.PlayType is PlayType.DialogReview or PlayType.BattleReview)
            _playing = StartRoutine(Play(entry));
    }

    private static void ShowHubEffects(bool isShown)
    {
        if (MainScreen.Instance.OrNone() is not { } hub)
            return;
        hub.RoomAreaEffect.OrNone()?.Active = isShown;
        hub.SecretAreaEffect.OrNone()?.Active = isShown;
    }

    private IEnumerator Play(GroupObj entry)
    {
        yield return Service<LoadingCanvas>().Cover();
        // A battle review gets no exit callback, so its hub effects are left alone too.
        var comesBack = entry.PlayType == PlayType.DialogReview;
        if (comesBack)
            ShowHubEffects(false);
        yield return Routine.StartFree(DialogWnd.Create(
            entry.PlayReviewId, SetDialog, comesBack ? ExitDialog : null, review: true, finishToReview: true, loadSceneNeedShowLoading: true));
    }

    private void SetDialog()
    {
        TopStatusBar.Instance.OrNone()?.Hide();
        Object.OrNone()?.Active = false;
    }

    private void ExitDialog()
    {
        if (MainScreen.Instance.OrNone() is not { } hub)
            return;
        TopStatusBar.Instance.OrNone()?.Show();
        hub.PlayBGM();
        ShowHubEffects(true);
        Object.OrNone()?.Active = true;
    }
}
