/*
 * Runs the part of a step that comes before its words. DoDialogAction opens the step, then waits
 * in turn for zoom and pan, for the transition in SetStageEffect and for the portraits' entrances;
 * SDsAction is started last and runs on by itself until it starts the talk. The tweens on
 * ActionArea are followed by timed waits at most, so a motion may still be running when the next
 * stage begins. ChangeBGM stands apart from this chain and swaps the music at the silent point of
 * its fade.
 */
using System.Collections;
using System.Numerics;
using Assets.Modules.Dialog;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Story;

// What happens in a step before its words: zoom and pan, the transition, the portraits' entrances, and then the figures.
public sealed partial class DialogWnd
{
    private const float ZoomTime = 1.5f, ZoomStepTime = 0.5f, PanTime = 2;
    private const int MostPolls = 20;
    private const int MusicFadeSteps = 10;

    private static readonly Wait PollTime = Wait.Seconds(0.1f);

    [Wired] public Image BGBackPic = null!;
    [Wired("BGBackPic")] private TalkBackdrop _talkBackdrop = null!;

    /// <summary>A plain colour, or else the picture; neither changes nothing.</summary>
    public IEnumerator SetBackgroundPic(byte type, string picture) => _talkBackdrop.Show((BackgroundSetTypeType)type, picture);

    private IEnumerator DoDialogAction()
    {
        OpenStep();
        yield return ZoomAndPan();
        yield return SetStageEffect();
        yield return LetPortraitsEnter();
        StartRoutine(SDsAction());
    }

    /// <summary>
    /// Plays the zoom between neighbouring levels of the list. NormalStepTooNear gives 0, 1, 2: 0
    /// to 1 in half a second, a wait as long, then 1 to 2. The default gives a single level, so
    /// nothing zooms and the level only decides whether a pan may follow.
    /// </summary>
    private IEnumerator ZoomAndPan()
    {
        // From level to level: 0 is normal, 1 near, 2 too near.
        int[] levels = (CameraZoomFuncType)PlayingInfo.cCameraZoomFuncType switch
        {
            CameraZoomFuncType.NormalToNear => [0, 1],
            CameraZoomFuncType.NormalToTooNear => [0, 2],
            CameraZoomFuncType.NearToNormal => [1, 0],
            CameraZoomFuncType.TooNearToNormal => [2, 0],
            CameraZoomFuncType.NormalStepTooNear => [0, 1, 2],
            CameraZoomFuncType.TooNearStepNormal => [2, 1, 0],
            _ => [PlayingInfo.cCameraBetweenType],
        };
        for (var i = 1; i < levels.Length; i++)
        {
            if (i > 1)
                yield return Wait.Seconds(ZoomStepTime);
            ActionArea.GetOrAdd<TweenScale>().PlayOnce(ScaleOf(levels[i - 1]), ScaleOf(levels[i]), levels.Length > 2 ? ZoomStepTime : ZoomTime);
        }

        // Only a view that ends enlarged can pan. One that ends at level 0 leaves here at once,
        // even while its zoom out is still running.
        if (levels[^1] == 0)
            yield break;
        yield return Wait.Seconds(ZoomTime);
        Vector3? offset = (CameraMoveType)PlayingInfo.cCameraMoveType switch
        {
            CameraMoveType.UpToDown => new(0, 80, 0),
            CameraMoveType.DownToUp => new(0, -80, 0),
            CameraMoveType.LeftToRight => new(-200, 0, 0),
            CameraMoveType.RightToLeft => new(200, 0, 0),
            _ => null,
        };
        if (offset != null)
            ActionArea.GetOrAdd<TweenPosition>().PlayOnce(offset.Value, Vector3.Zero, PanTime);

        static Vector3 ScaleOf(int level) => new(Zooms[level], Zooms[level], 1);
    }

    private IEnumerator LetPortraitsEnter()
    {
        // Asked before any entrance starts, because the texts have to be closed first and the wait
        // below depends on the same answer.
        var someoneEnters = Charas.Exists(portrait => portrait.DebutActionFunc != null);
        if (someoneEnters)
            CloseTexts();
        foreach (var portrait in Charas)
        {
            portrait.ResetPos();
            if (portrait.DebutActionFunc is { } entrance)
                StartRoutine(entrance);
        }

        if (someoneEnters)
            yield return WaitForActionFinish();
    }

    /// <summary>Waits for the portraits' motions, for about two seconds at most.</summary>
    private IEnumerator WaitForActionFinish()
    {
        // Polls every 0.1 seconds; after 20 polls it names the portraits still in motion and lets
        // the step go on without them.
        for (var polls = 0; Charas.Exists(portrait => portrait.bReAction); polls++)
        {
            if (polls == MostPolls)
            {
                var busy = Charas.Where(portrait => portrait.bReAction).Select(portrait => portrait.HeroInfo.uDialogHeroId);
                EngineLog.Warning($"WaitForActionFinish To Long = {string.Join(',', busy)}");
                yield break;
            }

            yield return PollTime;
        }
    }

    /// <param name="name">Empty for silence.</param>
    private IEnumerator ChangeBGM(string name)
    {
        try
        {
            // The step runs from 10 down to -10 and its absolute value is the volume: 1 down to 0,
            // then back up to 1. The music changes only at 0.
            for (var step = MusicFadeSteps; step >= -MusicFadeSteps; step--)
            {
                SoundManager.BgmFade = Math.Abs(step) / (float)MusicFadeSteps;
                yield return null;
                if (step != 0)
                    continue;
                if (string.IsNullOrEmpty(name))
                    Sound.DestroyBGM();
                else
                    Sound.PlayBgm(name);
                yield return null;
            }
        }
        finally
        {
            // Also reached when a change of music throws halfway, so the volume isn't left turned
            // down.
            SoundManager.BgmFade = 1;
        }
    }
}
