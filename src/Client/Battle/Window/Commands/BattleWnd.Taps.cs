/*
 * Turns taps and long presses on the board into actions. ConnectCommands subscribes to the
 * battle's events and SetUpCommands gives the buttons their handlers. ClickFloor then goes by the
 * control state: it places a unit during the deployment, previews a skill, or passes the cell on
 * to ClickHasUnitEvent or ClickNoUnitEvent. From there a tap leads to an attack preview, a chosen
 * unit, a walk through TryMove or a deselection.
 */
using System.Collections;
using Assets.Modules.Battle;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// What a tap on the board means.
public sealed partial class BattleWnd
{
    public void ClickFloor(BattleCell aBattleCell)
    {
        var state = m_battleBase.ctrlState;
        // While a skill is viewed, a cell it can't be aimed at ends the tap here, before the open
        // question below is looked at. Such a tap therefore doesn't take the question back.
        if (IsDeafToTaps || (state == CtrlState.ViewSkill && !MayAimAt(aBattleCell)))
            return;
        if (m_battleBase.AwaitsYes)
        {
            // With a question open, a tap counts as "back" and nothing else, so the tapped cell is
            // neither chosen nor walked to.
            onClickAlertBack();
            return;
        }

        ShowHeight(m_battleBase.HeightOf(aBattleCell.m_Pos));
        if (IsDeploying)
        {
            SetPlayerUnitInPrepare(aBattleCell);
        }
        else if (state == CtrlState.ViewSkill && m_NowSkill != null && m_battleBase.m_NowFocusUnit is { } user)
        {
            StartRoutine(ShowSkillPreview(m_NowSkill, user, aBattleCell));
        }
        else
        {
            m_LeftInfo.Active = false;
            // The pattern stores the side in any case and then tests it. Anything but None means
            // that a unit was found, which is why unit! holds in the next line.
            if (m_battleBase.HasUnitInPos(aBattleCell.m_Pos, out var unit) is var side and not UnitType.None)
                ClickHasUnitEvent(side, unit!, aBattleCell);
            else
                ClickNoUnitEvent(aBattleCell);
        }
    }

    /// <summary>Only where a straight skill begins is marked, but it can be aimed at all that it goes over.</summary>
    private bool MayAimAt(BattleCell cell) => cell.IsSkill || cell.IsCure
        || (m_battleBase.Plan is SkillPlan { Skill.xmlData: { } row } plan && row.SpreadShape.IsStraight() && plan.AimAt(cell.m_Pos) != null);

    /// <summary>
    /// The order of the cases matters. An attackable cell in the move view comes first, so its unit
    /// is previewed as a target instead of being selected. A fallen unit is caught before the
    /// question of who commands it, and just gets its details shown.
    /// </summary>
    public void ClickHasUnitEvent(UnitType side, BattleUnit aClickUnit, BattleCell aBattleCell)
    {
        var isViewingMoves = m_battleBase.ctrlState == CtrlState.ViewMove;
        if (isViewingMoves && aBattleCell.IsAtk && m_battleBase.m_NowFocusUnit is { } attacker)
        {
            StartRoutine(ShowATKPreview(attacker, aClickUnit, aBattleCell));
        }
        else if (!aClickUnit.IsAlive)
        {
            ForgetLastTap();
            m_battleBase.ShowAnotherUnits(true, HeroElement.None, null);
            SetLeftInfo(aClickUnit);
        }
        else if (IsCommanded(aClickUnit))
        {
            ClickPlayerUnit(aClickUnit, false, true);
        }
        else
        {
            ClickOtherUnit(aClickUnit, true);
        }
    }

    public void ClickNoUnitEvent(BattleCell aBattleCell)
    {
        m_CmdStop.Object.Active = false;
        // A cell outside the walking range drops the selection and is marked itself. A cell within
        // it starts the walk.
        if (!aBattleCell.IsMove)
        {
            ForgetLastTap();
            Deselect();
            aBattleCell.ShowFocusCell(true);
            return;
        }

        StartRoutine(TryMove(aBattleCell.m_Pos));
        CheckNextTutorial();
    }

    /// <summary>What can be gathered tells what it is wanted for.</summary>
    public void LongPressFloor(BattleCell aBattleCell)
    {
        if (IsDeploying || m_battleBase.m_IsDraging)
            return;
        // The object's Param is read as a quest id. A missing object, a text that is no number or
        // an unknown id shows nothing; two matching events on one cell give two messages.
        foreach (var thing in m_AllBattleEventList.Where(place => place.vPos == aBattleCell.m_Pos).Select(m_battleBase.GetBattleFloorObj))
        {
            if (uint.TryParse(thing?.m_ObjData.Param, out var id) && Settings.Quests.Find(id) is { } quest)
                AlertMessage.Create(quest.QuestConditionStr);
        }
    }

    /// <summary>
    /// Handlers are added, not replaced, so a second call for the same battle would run them twice
    /// per event. OnClickLowerBox also gets DropChoice from ConnectDeployment, and both then run.
    /// </summary>
    private void ConnectCommands(BattleBase battle)
    {
        battle.m_ComboHitObj = m_ComboAnim;
        battle.OnDragbattleCell += DragFloor;
        battle.OnClickbattleCell += ClickFloor;
        battle.OnLongPressBattleCell += LongPressFloor;
        battle.OnClickLowerBox += onClickAlertBack;
        battle.OnClickPlayerUnit += TakeOver;
        battle.OnUpdateBattleWndInfo += UpdateBattleWndInfo;
        battle.OnSetBattleWndInfoUnit += SetRightUnitFromBase;
        battle.OnUnitSkillPos += ShowSkillTip;
        battle.OnCutIn += HideSkillTip;
        battle.UpdateSkillBtns += UpdateSkillBtnsAndBottomRAP;
        battle.OnUpdateEndMoveBtn += UpdateEndMoveBtn;
    }

    private void SetUpCommands()
    {
        SetUpUnitPanels();
        // The loop variable is new in each pass, so each handler keeps its own button.
        foreach (var button in m_Skills)
            button.m_Btn.Clicked = () => onClickSkillBtn(button);
        m_TacticsBtn.Clicked = onClickTacticsBtn;
        m_CmdStop.Clicked = onClickCmdStop;
        m_CmdEndMoveBtn.Clicked = onClickCmdEndMoveBtn;
        m_BottomTipAlertOK.Clicked = onClickAlertOK;
        m_BottomTipAlertBack.Clicked = onClickAlertBack;
    }

    private IEnumerator TryMove(GridPos goal)
    {
        yield return m_battleBase.UnitMovinginViewMove(goal);
        // Switched on during the walk; the controller has taken over by now.
        if (m_IsAutoMode)
            CloseWndForClickAuto();
    }
}
