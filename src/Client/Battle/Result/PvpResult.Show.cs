/*
 * Plays the entrance of the screen and can cut it short. HideAll sets the starting state, ShowAni
 * brings the parts to their places in turn, and SkipAni puts them there at once, so a part that
 * ShowAni moves belongs in SkipAni too. Letters follows RoutLetters.Active, which has to be set
 * before these run.
 */
using System.Collections;
using System.Numerics;
using Vyr.Engine;

namespace BattleSpace;

// The entrance: the caption, the letters, the pane, and then the rewards one by one.
public sealed partial class PvpResult
{
    private const float InfoTime = 0.25f;
    private const float ResultDurTime = 0.2f;
    private const float ShowDropWndTime = 0.5f;
    private const float ShowDropObjTime = 0.25f;

    private static readonly Vector3 InfoHidePos = new(-1280, 0, 0);
    private static readonly Vector3 Lifted = new(2, 2, 1);

    [Wired] private TweenPosition InfoTweenP = null!;
    [Wired] private SceneObject WinLetters = null!;
    [Wired] private SceneObject Glory = null!;
    [Wired] private SceneObject RoutLetters = null!;
    [Wired("DropWnd")] private TweenAlpha DropWndTweenA = null!;
    [Wired] private Button SkipAniBtn = null!;

    private SceneObject Letters => RoutLetters.Active ? RoutLetters : WinLetters;

    private IEnumerable<TweenScale> ResultTweenS => Letters.GetAllBelow<TweenScale>();

    private IEnumerable<TweenAlpha> ResultTweenA => Letters.GetAllBelow<TweenAlpha>();

    public void SkipAni()
    {
        // The routine is stopped first, or it would go on to start tweens over the final state.
        m_ShowAni?.Stop();
        InfoTweenP.StopAt(Vector3.Zero);
        foreach (var (alpha, scale) in ResultTweenA.Zip(ResultTweenS))
        {
            alpha.StopAt(1);
            scale.StopAt(Vector3.One);
        }
        DropWnd.Active = true;
        DropWndTweenA.StopAt(1);
        m_DropObjs.ForEach(drop => drop.SetShown(true));
        SkipAniBtn.Object.Active = false;
    }

    /// <summary>
    /// Alpha hides the pane here, since it must be active while its pictures load.
    /// </summary>
    private void HideAll()
    {
        InfoTweenP.StopAt(InfoHidePos);
        DropWndTweenA.StopAt(0);
        foreach (var letter in ResultTweenA)
            letter.StopAt(0);
    }

    private IEnumerator ShowAni()
    {
        SkipAniBtn.Object.Active = true;
        Glory.Active = WinLetters.Active;
        InfoTweenP.PlayOnce(InfoHidePos, Vector3.Zero, InfoTime);
        // This is shorter than the caption's slide of 0.25 s, so the first letter starts 0.05 s
        // before the caption arrives.
        yield return Wait.Seconds(ResultDurTime);
        foreach (var (alpha, scale) in ResultTweenA.Zip(ResultTweenS))
        {
            alpha.PlayOnce(0, 1, ResultDurTime);
            scale.PlayOnce(Lifted, Vector3.One, ResultDurTime);
            yield return Wait.Seconds(ResultDurTime / 2);
        }
        DropWnd.Active = true;
        DropWndTweenA.PlayOnce(0, 1, ShowDropWndTime);
        yield return Wait.Seconds(ShowDropWndTime);
        foreach (var drop in m_DropObjs)
        {
            drop.Appear(ShowDropObjTime);
            yield return Wait.Seconds(ShowDropObjTime / 2);
        }
        // The last drop has had only half of its 0.25 s; the other half lets it finish before the
        // skip button goes.
        yield return Wait.Seconds(ShowDropObjTime / 2);
        SkipAniBtn.Object.Active = false;
    }
}
