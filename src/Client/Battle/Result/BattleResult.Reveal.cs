/*
 * Plays the second show, in which the party runs off to the right and the pane with goals and
 * drops fades in, followed by the drops one by one and then the buttons. HideInfoAndShowGetItem
 * plays it, and SkipHideInfoAndShowGetItem sets the end state at once. Both use ShowDropPane for
 * the change of panes and end in ShowChallengeInGetItem.
 */
using System.Collections;
using System.Numerics;
using Vyr.Engine;

namespace BattleSpace;

// The second show: the party runs off, and the goals, the drops and the ways on take its place.
public sealed partial class BattleResult
{
    private const float UnitExitTime = 0.5f;
    private const float ShowDropWndTime = 0.5f;
    private const float ShowDropObjTime = 0.25f;
    private const float ShowDropBtnAreaTime = 0.5f;

    [Wired("UnitRow")] private TweenPosition UnitRowTweenP = null!;
    [Wired("DropAndOpinionWnd")] private TweenAlpha DropAndOpinionWndTweenA = null!;
    [Wired("DropBtnArea")] private TweenAlpha DropBtnAreaTweenA = null!;

    private IEnumerator HideInfoAndShowGetItem()
    {
        m_Step = Step.HideInfoAndShowGetItem;
        SkipAniBtn.Object.Active = true;
        foreach (var card in UnitInfos)
        {
            StartRoutine(card.ShowShadow());
            card.SetDirection(UnitInfo.Direction.Right);
            card.SetAni("rf");
        }

        yield return Wait.Seconds(UnitInfo.ShowShadowTime);
        UnitRowTweenP.PlayOnce(Vector3.Zero, Aside, UnitExitTime);
        // On a wide screen the last would stop in sight.
        UnitRowTweenA.delay = UnitExitTime * 0.8f;
        // The fade waits 0.4 s and takes 0.1 s, so it ends together with the row's 0.5 s run.
        UnitRowTweenA.PlayOnce(1, 0, UnitExitTime * 0.2f);
        StatusTweenP.PlayOnce(Vector3.Zero, Aside, ShowStatusTime);
        StatusTweenA.PlayOnce(1, 0, ShowStatusTime);
        yield return Wait.Seconds(UnitExitTime + UnitInfo.ShowShadowTime);

        ShowDropPane();
        DropAndOpinionWndTweenA.PlayOnce(0, 1, ShowDropWndTime);
        yield return Wait.Seconds(ShowDropWndTime);
        EngineLog.Info("HideInfoAndShowGetItem");
        foreach (var drop in m_DropObjs)
        {
            // Drops last 0.25 s and start 0.125 s apart, so neighbours overlap; ten take 1.25 s in
            // this loop.
            drop.Appear(ShowDropObjTime);
            yield return Wait.Seconds(ShowDropObjTime / 2);
        }

        // The other half of the last drop's time, so that the buttons come after it.
        yield return Wait.Seconds(ShowDropObjTime / 2);
        DropBtnAreaTweenA.Object.Active = true;
        DropBtnAreaTweenA.PlayOnce(0, 1, ShowDropBtnAreaTime);
        yield return Wait.Seconds(ShowDropBtnAreaTime);
        ShowChallengeInGetItem();
    }

    /// <summary>
    /// The routines must be stopped first, or the playing show would reach ShowChallengeInGetItem a
    /// second time.
    /// </summary>
    private void SkipHideInfoAndShowGetItem()
    {
        ShowDropPane();
        DropAndOpinionWndTweenA.StopAt(1);
        foreach (var drop in m_DropObjs)
            drop.SetShown(true);
        DropBtnAreaTweenA.Object.Active = true;
        DropBtnAreaTweenA.StopAt(1);
        ShowChallengeInGetItem();
    }

    private void ShowDropPane()
    {
        SkipAniBtn.Object.Active = UnitRow.Active = StatusTweenP.Object.Active = false;
        DropAndOpinionWnd.Active = true;
        // Reuses the text that named the experience bonuses, now for the drops.
        ServerValueTextAni(isExpShow: false);
    }
}
