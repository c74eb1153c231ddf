/*
 * Plays a step's transition. The HoldBack methods store changes of effect, picture and map in the
 * Temp fields; SetStageEffect then runs Cover, ApplyHeldBack and Uncover in that order, with short
 * waits between them. Cover and Uncover switch over the same types and have to be kept in pairs,
 * as the one removes what the other has put up. They share the FullScreen image, whose colour,
 * alpha and fill make the plain covers, and StageEffectAnchor, which holds the copied effects. The
 * step's timeline starts before the uncovering and is awaited at the end.
 */
using System.Collections;
using Assets.Modules.Dialog;
using Vyr.Engine;

namespace Vyr.Story;

// A transition covers the screen, changes what the step's set-up has held back, and opens again.
public sealed partial class DialogWnd
{
    private const string OpenEyeEffect = "EyesOpen001", CloseEyeEffect = "EyesClose001", EnterDreamEffect = "WhiteOpen001", ExitDreamEffect = "WhiteClose001";
    private const float CoverTime = 0.75f, UncoverTime = 0.5f;
    /// <summary>
    /// Counted in frames, so a sweep lasts a sixth of a second at 60 frames a second and longer at
    /// a lower rate.
    /// </summary>
    private const int SweepFrames = 10;

    private static readonly Wait CoveredTime = Wait.Seconds(0.5f);

    [Wired] private Image FullScreen = null!;
    [Wired("FullScreen")] private TweenAlpha _coverFade = null!;
    [Wired] private SceneObject StageEffectAnchor = null!;

    // What the set-up of a step holds back until its transition covers the screen.
    private bool ChangeStageEffect { get; set; }

    private byte TempSettingType { get; set; }

    /// <summary>
    /// Stands for picture and map together: either HoldBack method sets it, and ApplyHeldBack then
    /// handles both.
    /// </summary>
    private bool ChangePic { get; set; }

    private byte TempBackendType { get; set; }

    private string TempBackendPic { get; set; } = "";

    private string TempBattleBase { get; set; } = "";

    /// <summary>
    /// A cStageModeType of 0 gives no time at all, which FadeCover treats as a jump.
    /// </summary>
    private float ModeTime => PlayingInfo.cStageModeType * BaseTime;

    private IEnumerator SetStageEffect()
    {
        // Comes before the check for None, because a fade of an earlier step leaves the image
        // active even when it has become transparent.
        FullScreen.Object.Active = false;
        var type = (StageEffectType)PlayingInfo.cStageEffectType;
        // Held-back changes aren't applied on this way out, so the set-up may hold something back
        // only for a step that has a transition.
        if (type == StageEffectType.None)
            yield break;
        // Undoes what the last transition left: a fade out ends at alpha 0 and a sweep at fill 0,
        // and either would make the next cover invisible.
        _coverFade.StopAt(1);
        FullScreen.FillAmount = 1;
        CloseTexts();
        StageEffectAnchor.DestroyChildren();
        yield return Cover(type);
        yield return CoveredTime;

        yield return ApplyHeldBack();
        // Has to follow the held-back changes: the cell is looked up on the board, which a new map
        // has only just brought.
        PlaceCamera(PlayingInfo.aCameraFocusPos);
        // Figures that fade in are left out; SDsAction poses them after their fade.
        foreach (var figure in m_SDCharaList.Where(figure => !figure.FadesIn))
            figure.Pose();
        // Runs beside the uncovering, so the screen opens on a timeline already under way. It
        // needs the figures that ApplyHeldBack has placed. SDsAction asks for the timeline again
        // later, but IsTimeLinePlayed makes that call end at once.
        var timeline = StartRoutine(PlayDialogTimeLine());
        yield return CoveredTime;

        StrikeSignaturePose();
        yield return Uncover(type);
        yield return timeline;
    }

    /// <summary>
    /// Fades are only started here, while Sweep and Blink are waited for. OpenEye and the two
    /// StepOut types cover at once, since their motion belongs to Uncover.
    /// </summary>
    private IEnumerator Cover(StageEffectType type)
    {
        switch (type)
        {
            case StageEffectType.OpenEye or StageEffectType.BlackScreenSpStepOut:
                ShowCover(Color.Black);
                break;
            case StageEffectType.WhiteScreenSpStepOut:
                ShowCover(Color.White);
                break;
            case StageEffectType.BlackScreenSpStepIn or StageEffectType.WhiteScreenSpStepIn:
                ShowCover(type == StageEffectType.BlackScreenSpStepIn ? Color.Black : Color.White);
                FadeCover(ModeTime, forward: true);
                break;
            case StageEffectType.BlackScreenStepInOut or StageEffectType.WhiteScreenStepInOut:
                ShowCover(type == StageEffectType.BlackScreenStepInOut ? Color.Black : Color.White);
                FadeCover(CoverTime, forward: true);
                break;
            case StageEffectType.EnterDream or StageEffectType.ExitDream:
                EffectOf(type == StageEffectType.EnterDream ? EnterDreamEffect : ExitDreamEffect)?.Copy(StageEffectAnchor);
                ShowCover(Color.White);
                FadeCover(CoverTime, forward: true);
                break;
            case StageEffectType.StepBlackToClockwise:
                ShowCover(Color.Black);
                yield return Sweep(FillDirection.Clockwise, 0, 1);
                break;
            case StageEffectType.CloseEye:
                // The lids themselves are the cover here. They stay below the anchor after Blink
                // returns, until Uncover destroys them.
                yield return Blink(CloseEyeEffect, 2.5f);
                break;
            default:
                // An unknown type doesn't stop the transition: the held-back changes are still
                // made, without a cover, and Uncover logs the error again.
                EngineLog.Error("Don't Have This StageEffect");
                break;
        }
    }

    private IEnumerator Uncover(StageEffectType type)
    {
        switch (type)
        {
            case StageEffectType.OpenEye or StageEffectType.CloseEye:
                FullScreen.Object.Active = false;
                // The black cover has done its work and the lids' own animation takes over.
                // CloseEye has already played its lids in Cover and only needs the clearing up
                // below.
                if (type == StageEffectType.OpenEye)
                    yield return Blink(OpenEyeEffect, 2);
                CheckPostProcess();
                StageEffectAnchor.DestroyChildren();
                break;
            case StageEffectType.BlackScreenSpStepIn or StageEffectType.WhiteScreenSpStepIn:
                FullScreen.Object.Active = false;
                break;
            case StageEffectType.BlackScreenSpStepOut or StageEffectType.WhiteScreenSpStepOut:
                FadeCover(ModeTime, forward: false);
                break;
            case StageEffectType.BlackScreenStepInOut or StageEffectType.WhiteScreenStepInOut:
                FadeCover(UncoverTime, forward: false);
                break;
            case StageEffectType.EnterDream or StageEffectType.ExitDream:
                FadeCover(UncoverTime, forward: false);
                StageEffectAnchor.DestroyChildren();
                break;
            case StageEffectType.StepBlackToClockwise:
                yield return Sweep(FillDirection.CounterClockwise, 1, 0);
                break;
            default:
                EngineLog.Error("Don't Have This StageEffect");
                break;
        }
    }

    private void HoldBackEffect(byte type) => (ChangeStageEffect, TempSettingType) = (true, type);

    private void HoldBackPicture(byte type, string picture) => (ChangePic, TempBackendType, TempBackendPic) = (true, type, picture);

    private void HoldBackMap(string map) => (ChangePic, TempBattleBase) = (true, map);

    /// <summary>
    /// The picture comes before the map, because LoadMapAndSD switches BGBackPic off when the map
    /// exists. With an empty map name the figures go and the picture stays. The fields are emptied
    /// at the end, so that nothing is applied again in a later transition.
    /// </summary>
    private IEnumerator ApplyHeldBack()
    {
        if (ChangeStageEffect)
            yield return SetSettingEffect(TempSettingType);
        if (ChangePic)
        {
            yield return SetBackgroundPic(TempBackendType, TempBackendPic);
            yield return LoadMapAndSD(TempBattleBase, PlayingInfo.aDialogSDList);
        }

        (ChangeStageEffect, TempSettingType, ChangePic, TempBackendType, TempBackendPic, TempBattleBase) = (false, 0, false, 0, "", "");
    }

    private void ShowCover(Color color) => (FullScreen.Color, FullScreen.Object.Active) = (color, true);

    /// <summary>
    /// Forward goes towards alpha 1, covered, and backward towards 0. It returns at once while the
    /// tween runs.
    /// </summary>
    private void FadeCover(float seconds, bool forward)
    {
        _coverFade.duration = seconds;
        // A tween without any time jumps to its end, whichever way it was to go.
        if (seconds > 0)
            _coverFade.ResetToPlay(forward);
        else
            _coverFade.StopAt(forward ? 1 : 0);
    }

    private IEnumerator Sweep(FillDirection direction, float from, float to)
    {
        FullScreen.FillDirection = direction;
        // Begins at 1, so the first frame already shows a tenth of the way and the last lands
        // exactly on the target.
        for (var frame = 1; frame <= SweepFrames; frame++)
        {
            FullScreen.FillAmount = float.Lerp(from, to, frame / (float)SweepFrames);
            yield return null;
        }
    }

    /// <param name="lengths">How many times the length of its animation the effect lasts.</param>
    private IEnumerator Blink(string effect, float lengths)
    {
        OpenPostProcess();
        if (EffectOf(effect)?.Copy(StageEffectAnchor) is not { } lids)
            yield break;
        lids.Active = true;
        var animator = lids.GetBelow<Animator>();
        // The wait also ends when the animator is gone, has stopped or has no length, so it can't
        // hang. Progress is compared in animation lengths: 2.5 means two and a half runs.
        yield return Wait.While(() => animator.OrNone() is { IsRunning: true, Length: > 0 } && animator!.Progress < lengths);
    }
}
