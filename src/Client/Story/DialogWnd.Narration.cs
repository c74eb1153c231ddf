/*
 * Opens, fills and closes the narration band. CheckHaveNarration decides for the playing step
 * whether the band opens or begins to close; TellNarration then swaps the words between two runs
 * of the text tween, or ShowWholeNarration sets them at once after a tap. _isNarrationOpen says
 * whether the band is meant to be open, while NarrationArea can stay active until the fade-out is
 * over.
 */
using System.Collections;
using System.Numerics;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;

namespace Vyr.Story;

// The band in which the story speaks for itself.
public sealed partial class DialogWnd
{
    private const float LowNarration = -250;
    private const float NarrationPause = 0.5f;

    [Wired] public SceneObject NarrationArea = null!;
    [Wired] public SceneObject NarrationPos = null!;
    [Wired] public Text NarrationDialog = null!;
    [Wired] private SceneObject NarrationFinPic = null!;
    [Wired("NarrationArea")] private TweenAlpha NarrationFade = null!;
    [Wired("NarrationDialog")] private TweenAlpha NarrationTextFade = null!;

    /// <summary>Cleared as soon as the band begins to fade.</summary>
    private bool _isNarrationOpen;

    /// <summary>
    /// Looked up anew at each access, so it changes with PlayingInfo; null for id 0 or a missing
    /// line.
    /// </summary>
    private DialogSetting? NarrationLine => FindLine(PlayingInfo.uNarrationSettingId, nameof(CheckHaveNarration));

    /// <summary>Readies the band, if the step has a narration; its words come with the text phase.</summary>
    private bool CheckHaveNarration()
    {
        if (NarrationLine == null)
        {
            StartRoutine(CloseNarrationArea());
            return false;
        }

        CloseTalkArea();
        NarrationFinPic.Active = false;
        NarrationPos.LocalPosition = new Vector3(0, PlayingInfo.bNarrationPos ? LowNarration : 0, 0);
        OpenNarrationArea();
        return true;
    }

    private void OpenNarrationArea()
    {
        // UpdateInit and PrintDialogString can both ask within one step; the second call must not
        // restart the fade or empty the band.
        if (_isNarrationOpen)
            return;
        NarrationArea.Active = _isNarrationOpen = true;
        NarrationDialog.Content = "";
        NarrationFade.ResetToPlay();
    }

    // The tween hides the band, so that it goes even if this routine is stopped.
    private IEnumerator CloseNarrationArea()
    {
        if (_isNarrationOpen)
        {
            _isNarrationOpen = false;
            NarrationFade.PlayReverse();
        }

        // Reopening the band sets the flag again and ends this wait, so a caller isn't held up by
        // the new fade-in.
        yield return Wait.While(() => NarrationArea.Active && !_isNarrationOpen && NarrationFade.IsRunning);
    }

    private void HideClosedNarration()
    {
        if (_isNarrationOpen)
            return;
        (NarrationArea.Active, NarrationDialog.Content) = (false, "");
    }

    /// <summary>
    /// Needs a CheckHaveNarration that returned true, since the line is taken as present. Lasts two
    /// tween durations plus 0.5 seconds.
    /// </summary>
    private IEnumerator TellNarration()
    {
        NarrationTextFade.ResetToPlay(false);
        yield return Wait.Seconds(NarrationTextFade.duration);
        NarrationDialog.Content = NarrationLine!.Content;
        // From here a tap counts the narration as read, even while it fades in, and moves on to
        // the spoken line if one is to come.
        EndLine();
        NarrationTextFade.ResetToPlay();
        yield return Wait.Seconds(NarrationTextFade.duration);
        NarrationFinPic.Active = true;
        yield return Wait.Seconds(NarrationPause);
    }

    private void ShowWholeNarration()
    {
        NarrationTextFade.StopAt(1);
        (NarrationDialog.Content, NarrationFinPic.Active) = (NarrationLine!.Content, true);
        EndLine();
    }
}
