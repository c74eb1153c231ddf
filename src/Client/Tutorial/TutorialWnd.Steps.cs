/*
 * Puts a step on the screen: mask, talk or hint, picture, frame, page button and voice. NextGuide
 * and RepeatGuide enter through SetData, which sets the mask at once and then calls Show, directly
 * or through ShowLater when the step has a delay. The waiting routine is kept in _delayedShow, and
 * both SetData and OnlyNoAlphaMask stop it, so that an older step can't appear late.
 */
using System.Collections;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Tutorial;

// What a step shows.
public sealed partial class TutorialWnd
{
    private const float HalfAlpha = 0.75f;

    [Wired] private Image Mask = null!;
    [Wired] private SceneObject FrameShade = null!;
    [Wired] private Button ClickPageBtn = null!;
    [Wired] private SceneObject TutorialPicArea = null!;
    [Wired] private Image TutorialPic = null!;
    [Wired] private Atlas TutorialPicAtlas = null!;
    [Wired] private TutorialTalk LeftTalk = null!;
    [Wired] private TutorialTalk RightTalk = null!;
    [Wired] private SceneObject UpTutorial = null!;
    [Wired] private Text UpTutorialText = null!;
    [Wired] private SceneObject DownTutorial = null!;
    [Wired] private Text DownTutorialText = null!;
    [Wired] private SceneObject UpGoOn = null!;
    [Wired] private SceneObject DownGoOn = null!;

    private Routine? _delayedShow;

    /// <summary>Keeps the player from what lies below, and no shade tells that.</summary>
    public bool CoversUnseen => Mask is { Object.Active: true, Color.A: 0 } && !FrameShade.IsActiveInScene;

    /// <summary>One thing is to be pressed.</summary>
    public bool HasFrame => ClickFrame.Object.Active;

    private void SetData(TutorialSetting step)
    {
        // A window may have opened above since the last step.
        Object.SetLastSibling();
        Mask.Object.Active = step.Mask != MaskType.None;
        // The step's frame is not set yet, so a dim step darkens the whole screen, also during its
        // delay; Show sets the mask again when the frame is known.
        ShowMask(step, hasFrame: false);
        _delayedShow?.Stop();
        if (step.DelayTime > 0)
            _delayedShow = StartRoutine(ShowLater(step));
        else
            Show(step);
    }

    /// <summary>Dims the screen, but not what is framed.</summary>
    private void ShowMask(TutorialSetting step, bool hasFrame)
    {
        var isDim = step.Mask == MaskType.HalfAlpha;
        // A dim step without a frame gets 0.75 here; with one the mask turns clear and the dimming
        // is left to FrameShade.
        Mask.SetAlpha(isDim && !hasFrame ? HalfAlpha : 0);
        FrameShade.Active = isDim;
    }

    /// <summary>
    /// With the frame and page button hidden, a delay behind an active mask can count as waiting in
    /// CountWait. Outside a battle, one longer than Patience, 10 seconds, can therefore end the
    /// group before the step is shown.
    /// </summary>
    private IEnumerator ShowLater(TutorialSetting step)
    {
        HideStep();
        yield return Wait.Seconds(step.DelayTime);
        Object.SetLastSibling();
        Show(step);
    }

    private void Show(TutorialSetting step)
    {
        if (step.TutorialType == TutorialType.Dialog)
            ShowTalk(step);
        else
            ShowHint(step);
        TutorialPicArea.Active = !string.IsNullOrEmpty(step.TutorialPic);
        TutorialPic.SetImage(string.IsNullOrEmpty(step.TutorialPic) ? null : TutorialPicAtlas[step.TutorialPic]);
        SetClickFrame(step);
        // Has to follow SetClickFrame, which switches the frame on only if the step's width and
        // height are both other than 0.
        ShowMask(step, ClickFrame.Object.Active);
        ClickPageBtn.Object.Active = step.IsClickPage;
        if (!string.IsNullOrEmpty(step.Voice))
            GData.Instance.GetService<SoundManager>()?.PlayVoice(step.Voice);
    }

    private void ShowTalk(TutorialSetting step)
    {
        HideHint();
        if (Settings.Heros.Find(step.HeroPic) is not { } hero)
        {
            // The talk stays as the last step left it, but Show still sets the frame and page
            // button, so a step that has one can be passed.
            EngineLog.Warning($"Tutorial Dialog, Not Find HeroPic, NowSetTutorial Id = {step.Id}, HeroPic Id = {step.HeroPic}");
            return;
        }

        // Any side other than Left speaks from the right.
        var (speaker, listener) = step.Side == SideType.Left ? (LeftTalk, RightTalk) : (RightTalk, LeftTalk);
        listener.FallSilent();
        // The words lie over both heroes.
        speaker.Object.SetLastSibling();
        speaker.Say(hero, step.Expression, step.Comment);
    }

    /// <summary>
    /// A step of type None shows no hint even if it has a comment, and a missing comment counts as
    /// empty. Any side other than Down puts the hint at the top.
    /// </summary>
    private void ShowHint(TutorialSetting step)
    {
        ClearTalk();
        var hint = step.TutorialType == TutorialType.None ? "" : step.Comment ?? "";
        UpTutorial.Active = hint.Length > 0 && step.Side != SideType.Down;
        DownTutorial.Active = hint.Length > 0 && step.Side == SideType.Down;
        UpTutorialText.Content = DownTutorialText.Content = hint;
        UpGoOn.Active = DownGoOn.Active = step.IsClickPage;
    }

    /// <summary>Hides the step, and keeps the screen covered while its window carries it out.</summary>
    private void OnlyNoAlphaMask()
    {
        _delayedShow?.Stop();
        HideStep();
        // Only the alpha changes; whether the mask is active remains as SetData took it from the
        // step.
        Mask.SetAlpha(0);
    }

    private void HideStep()
    {
        ClickFrame.Object.Active = false;
        TutorialPicArea.Active = false;
        ClickPageBtn.Object.Active = false;
        ClearTalk();
        HideHint();
    }

    /// <summary>
    /// Both sides forget their heroes, so the first talk after a hint slides in again.
    /// </summary>
    private void ClearTalk()
    {
        LeftTalk.Clear();
        RightTalk.Clear();
    }

    private void HideHint()
    {
        UpTutorial.Active = false;
        DownTutorial.Active = false;
    }
}
