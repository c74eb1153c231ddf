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
        if (IsConfirming)
        {
            DropPreview();
            battle.SetCtrlState(CtrlState.ViewMove);
            Buttons2TweenPosAnim(true);
            ClickPlayerUnit(battle.m_NowFocusUnit, true, false);
        }
        else if (battle.ctrlState is CtrlState.ViewSkill or CtrlState.ViewSpread)
        {
            DropPreview();
            battle.SetCtrlState(CtrlState.None);
            m_CmdPicObj.Active = true;
            Buttons2TweenPosAnim(true);
            Select(battle.m_NowFocusUnit, keepsWalk: false, movesCamera: false);
        }
        else if (battle.ctrlState is CtrlState.None or CtrlState.ViewMove)
        {
            Deselect();
        }
        CheckAllUnitState();
    }

    /// <summary>Forgets the skill and its targets, and undoes what was done to show them.</summary>
    private void DropPreview()
    {
        var battle = m_battleBase;
        if (battle.ctrlState is CtrlState.ATKCheck or CtrlState.SkillCheck or CtrlState.SpreadCheck)
        {
            ShowPreviewInfo(false, false, -1, -1);
            battle.MoveCameraObj(battle.m_BCameraObj.LocalPosition, battle.m_OldCameraSize);
        }
        (battle.m_TempNowFocusTargets, battle.m_NowFocusTarget, m_NowSkill) = ([], null, null);
        MarkSkill(null);
        m_BottomTipAlertBack.Object.Active = false;
        battle.ClearTargetMark();
        battle.m_NowFocusUnit?.RestoreTransPosAndDirect(true);
        battle.ShowAnotherUnits(true, HeroElement.None, null);
        foreach (var unit in battle.AllAliveUnits)
            unit.ShowInfo();
    }
}
