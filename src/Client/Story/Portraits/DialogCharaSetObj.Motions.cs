using System.Collections;
using System.Numerics;
using Vyr.Engine;
using Vyr.Sound;
using static Vyr.Ui.Tweens.UITweener;

namespace Vyr.Story;

/// <content>What entrances, reactions and exits have in common. The talk starts them, and waits while <see cref="bReAction"/> is set.</content>
public sealed partial class DialogCharaSetObj
{
    [Wired(".")] private TweenPosition Mover = null!;
    [Wired(".")] private TweenAlpha Fader = null!;
    [Wired("PicBlock")] private TweenPosition Shaker = null!;

    private SoundPlayer? DebutActionSE;
    private SoundPlayer? ReActionSE;
    private SoundPlayer? ExitActionSE;
    private Action? _moved;
    private Action? _faded;

    /// <summary>Counts the movements that were ended from outside; one in several parts stops when it changes.</summary>
    private int _stops;

    public IEnumerator? DebutActionFunc { get; set; }

    public IEnumerator? ReActionFunc { get; set; }

    public IEnumerator? ExitActionFunc { get; set; }

    /// <summary>A motion is under way.</summary>
    public bool bReAction { get; set; }

    public void CloseAllSE()
    {
        Silence(ref DebutActionSE);
        Silence(ref ReActionSE);
        Silence(ref ExitActionSE);
    }

    /// <summary>The player is in a hurry: the portrait stands at its place, and what it was about to do is left out.</summary>
    public void Settle()
    {
        StopFade();
        ResetPos();
        CloseReaction();
        DebutActionFunc = ReActionFunc = ExitActionFunc = null;
        (Group.Alpha, PicBlock.Object.Active) = (1, true);
    }

    protected override void OnCreated()
    {
        Mover.onFinished += _ => RunOnce(ref _moved);
        Fader.onFinished += _ => RunOnce(ref _faded);
    }

    private static void RunOnce(ref Action? next)
    {
        var action = next;
        next = null;
        action?.Invoke();
    }

    private static void Silence(ref SoundPlayer? sound)
    {
        sound?.Stop();
        sound = null;
    }

    private static void PlaySE(ref SoundPlayer? sound, string name, bool loops = false)
    {
        Silence(ref sound);
        if (!string.IsNullOrEmpty(name))
            sound = GData.Instance.GetService<SoundManager>()?.PlaySound(name.Replace('\\', '/'), loops);
    }

    private void PlanEntrance(IEnumerator? motion) => DebutActionFunc = motion;

    private void PlanReaction(IEnumerator? motion) => ReActionFunc = motion;

    private void PlanExit(IEnumerator? motion) => ExitActionFunc = motion;

    private void SoundEntrance() => PlaySE(ref DebutActionSE, HeroInfo.pDebutSEId);

    private void SoundReaction() => PlaySE(ref ReActionSE, HeroInfo.pReActionSEId, loops: true);

    private void SilenceReaction() => Silence(ref ReActionSE);

    private void SoundExit() => PlaySE(ref ExitActionSE, HeroInfo.pExitSEId);

    private void OpenReaction() => bReAction = true;

    private void CloseReaction()
    {
        bReAction = false;
        CloseAllSE();
    }

    private void Move(
        Vector3 from, Vector3 to, float seconds, Method method, Action? then, bool forward = true, Style style = Style.Count, int count = 1)
    {
        (Mover.from, Mover.to, Mover.duration, Mover.method, Mover.style, Mover.playCount) = (from, to, seconds, method, style, count);
        _moved = then;
        Mover.ResetToPlay(forward);
    }

    private void Fade(bool forward, float seconds, Action then)
    {
        (Fader.duration, Fader.method) = (seconds, Look.Figure == null ? Method.EaseIn : Method.Linear);
        _faded = then;
        Fader.ResetToPlay(forward);
    }

    private void ShakeBlock(float width)
    {
        (Shaker.from, Shaker.to) = (new Vector3(-width, 0, 0), new Vector3(width, 0, 0));
        Shaker.ResetToPlay();
    }

    private void CalmBlock()
    {
        Shaker.Enabled = false;
        Shaker.value = Vector3.Zero;
    }

    /// <summary>A motion that is cut off counts as over: the talk must not wait for it.</summary>
    private void StopMove()
    {
        _stops++;
        (Mover.Enabled, _moved) = (false, null);
        CalmBlock();
        if (bReAction && _faded == null)
            CloseReaction();
    }

    private void StopFade()
    {
        if (_faded != null)
            CloseReaction();
        (Fader.Enabled, _faded) = (false, null);
    }
}
