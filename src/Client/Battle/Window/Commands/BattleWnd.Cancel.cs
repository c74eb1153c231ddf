/*
 * Takes a command back one step at a time. onClickAlertBack picks the step from the controller's
 * state, and DropPlan, which the turn's end, rest and automatic play also call, clears the plan
 * and its traces on the board.
 */
using GameCore.HerosGameCore;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// One step back, from wherever the player is in a command.
public sealed partial class BattleWnd
{
    public void onClickAlertBack()
    {
        var battle = m_battleBase;
        if (IsCarryingOut || !IsControllableTurn)
            return;
        // From the question back to the walk, from a skill's range or spread back to the chosen
        // unit with its walk kept, and from there to nobody chosen.
        if (m_battleBase.AwaitsYes)
        {
            DropPlan();
            battle.SetCtrlState(CtrlState.ViewMove);
            Buttons2TweenPosAnim(true);
            ClickPlayerUnit(battle.m_NowFocusUnit, true, false);
        }
        else if (battle.ctrlState is CtrlState.ViewSkill or CtrlState.ViewSpread)
        {
            DropPlan();
            battle.SetCtrlState(CtrlState.None);
            m_CmdPicObj.Active = true;
            Buttons2TweenPosAnim(true);
            Select(battle.m_NowFocusUnit, keepsWalk: true, movesCamera: false);
        }
        else if (battle.ctrlState is CtrlState.None or CtrlState.ViewMove)
        {
            Deselect();
        }
        CheckAllUnitState();
    }

    /// <summary>Forgets what was planned, and shows the board without it.</summary>
    private void DropPlan()
    {
        var battle = m_battleBase;
        // Only a plan with a target has a preview to close and a camera to put back, so this is
        // read before the plan is cleared.
        if (battle.Plan is { Target: not null })
        {
            ShowPreviewInfo(false, false, -1, -1);
            battle.MoveCameraObj(battle.m_BCameraObj.LocalPosition, battle.m_OldCameraSize);
        }
        battle.Plan = null;
        MarkSkill(null);
        m_BottomTipAlertBack.Object.Active = false;
        // The rest runs even without a plan, since a figure may have walked without one.
        battle.m_NowFocusUnit?.RestoreTransPosAndDirect(true);
        battle.ShowAnotherUnits(true, HeroElement.None, null);
        ShowBars();
    }
}
