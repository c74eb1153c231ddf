/*
 * Runs a cutscene from loading to its end. OnStart builds the buttons, collects the subtitle clips
 * and starts Begin, which loads the figures before the timeline plays. From then on OnUpdate moves
 * the time through Advance, which pauses at a subtitle's end unless isAuto is set; OnScreenClick
 * or Swap resumes it. The skip button or the end of the last subtitle leads to OnEnd.
 */
using System.Collections;
using Assets.GameStartLoadSpace;
using Assets.Modules.Characters;
using BattleSpace;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Story;

/// <summary>
/// Plays a cutscene, a scene with one timeline. It moves the timeline itself, so that it can wait at the end of each subtitle
/// until the player taps.
/// </summary>
public sealed partial class DialogUI : GameComponent
{
    /// <summary>How far before a subtitle's end its last picture is taken.</summary>
    private const double JustBefore = 0.000001;

    [Wired] private TimelinePlayer director = null!;
    [Wired] private TweenAlpha TwnA = null!;
    [Wired] private Camera dialogCamera = null!;
    [Wired] private SceneObject BtnArea = null!;
    [Wired] private Template BtnAreaPrefab = null!;
    [Wired] private Button ScreenClickBtn = null!;

    private DialogBtnArea? _bar;
    private List<TimelineClip> clipInfos = [];
    /// <summary>
    /// Stays false while loading, so that OnUpdate does not take a timeline that has not started
    /// for one that is over.
    /// </summary>
    private bool _hasBegun;

    public bool isAuto { get; private set; }

    public int nowSpeed { get; private set; } = 1;

    public bool isEnd { get; private set; }

    /// <summary>
    /// Both bounds are exclusive, so at exactly EndTime a clip no longer counts; that lets Advance
    /// move on after a pause. Of overlapping clips the one that ends first wins, as the list is
    /// sorted by EndTime.
    /// </summary>
    private TimelineClip? NowClip => clipInfos.Find(clip => clip.Start < director.Time && director.Time < clip.EndTime);

    public void Swap(bool on)
    {
        isAuto = on;
        if (on)
            director.Resume();
        _bar?.BackGround.Color = _bar.BackGround.Color.WithAlpha(on ? 0 : 1);
    }

    public void OnEnd()
    {
        director.Stop();
        isEnd = true;
        SetSpeed(1);
    }

    /// <summary>Fades all of the cutscene.</summary>
    public IEnumerator TweenAlpha(float from, float to, float duration)
    {
        (TwnA.from, TwnA.to, TwnA.duration, TwnA.playCount, TwnA.style) = (from, to, duration, 1, UITweener.Style.Count);
        TwnA.ResetToPlay();
        yield return Wait.Seconds(duration);
    }

    protected override void OnStart()
    {
        SetUpBar();
        TakeSky();
        nowSpeed = (int)Clock.Scale;
        clipInfos = [.. director.Tracks.Where(track => track.Get<SubtitleTrack>() != null).SelectMany(track => track.Clips).OrderBy(clip => clip.EndTime)];
        ScreenClickBtn.Clicked = OnScreenClick;
        StartRoutine(Begin());
    }

    protected override void OnUpdate()
    {
        if (director.State == TimelineState.Playing)
            Advance();
        // Only subtitles count here: the scene is over once none of them ends later, and at once
        // if there are none.
        if (_hasBegun && !isEnd && (director.State == TimelineState.Stopped || !clipInfos.Exists(clip => clip.EndTime > director.Time)))
            OnEnd();
    }

    protected override void OnDestroyed() => Clock.Scale = 1;

    private void SetUpBar()
    {
        _bar = BtnAreaPrefab.Copy(BtnArea).Get<DialogBtnArea>();
        if (_bar == null)
            return;
        _bar.toggle.Changed = Swap;
        _bar.SpeedBtn.Clicked = () => SetSpeed(nowSpeed == 1 && !isEnd ? 2 : 1);
        _bar.SkipBtn.Clicked = OnEnd;
    }

    /// <summary>A cutscene that plays on a battle map has that map's sky.</summary>
    private void TakeSky()
    {
        if (Object.Scene.FindRoot(BattleBase.SceneCameraName)?.GetBelow<Camera>(includeInactive: true) is { Clear: CameraClear.Sky } other)
            (dialogCamera.Clear, dialogCamera.Background, dialogCamera.Horizon) = (CameraClear.Sky, other.Background, other.Horizon);
    }

    // Lines and figures come from the game's data and bundles, so the timeline waits for them.
    private IEnumerator Begin()
    {
        TwnA.value = 0;
        if (Service<Character>().Id == Guid.Empty)
        {
            yield return new GameStartLoad().Run(this);
            yield return LoadingCanvas.AddLoadingCanvasInService();
        }

        yield return LoadFigures();
        SoundManager.ApplyTimelineAudioTrackVolume(director.Object);
        director.IsMovedByHand = _hasBegun = true;
        director.Play();
        director.Evaluate();
        TwnA.value = 1;
        // Skip may have been pressed during loading, when OnEnd stopped a timeline that Play has
        // started since.
        if (isEnd)
            director.Stop();
    }

    private void Advance()
    {
        // For a clip that ends at 4.0, a step of 0.02 from 3.99 would pass the end and makes the
        // timeline wait; a step of 0.005 just plays on.
        if (isAuto || NowClip is not { } clip || director.Time + Clock.Delta < clip.EndTime)
        {
            director.Time += Clock.Delta;
            director.Evaluate();
            return;
        }

        // This picture lies inside the clip, where SubtitleData shows the whole line. The time
        // then moves to the end without another Evaluate, so the line stays readable during the
        // pause.
        director.Time = clip.EndTime - JustBefore;
        director.Evaluate();
        director.Time = clip.EndTime;
        director.Pause();
        LetFiguresLoop();
    }

    private void OnScreenClick()
    {
        // During a line a tap jumps to its end, where NowClip no longer finds it, so Advance goes
        // on without pausing for it.
        if (director.State != TimelineState.Playing)
            director.Resume();
        else if (NowClip is { } clip)
            director.Time = clip.EndTime;
    }

    private void SetSpeed(int speed)
    {
        Clock.Scale = nowSpeed = speed;
        _bar?.SpeedBtnText.Content = $"×{speed}";
    }
}
