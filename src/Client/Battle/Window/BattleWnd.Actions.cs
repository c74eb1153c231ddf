using System.Numerics;
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// The states of one action: what it will hit, and who is next when it is over.
public sealed partial class BattleWnd
{
    private const uint AoyiLeftString = 5229;

    private float TacticsShare => m_battleBase.m_TacticsLimit == 0 ? 0 : (float)m_battleBase.m_TeamTactics / m_battleBase.m_TacticsLimit;

    public void UpdateTactics()
    {
        m_TacticsBar.FillAmount = TacticsShare;
        m_TacticPoint.Active = true;
        m_TacticPoint.LocalPosition = new Vector3(TacticsShare * 315 - 200, 0, 0);
    }

    public void CheckAllUnitState() => m_battleBase.CheckAllUnitState();

    /// <summary>Leaves on the board only what the plan is about.</summary>
    private void ShowSpread()
    {
        if (m_battleBase.Plan is not { } plan)
            return;
        m_battleBase.ShowAnotherUnits(false, HeroElement.None, plan.Targets);
        foreach (var unit in m_battleBase.AllAliveUnits)
            unit.HideInfo();
        plan.Mark();
    }

    private void EndAction()
    {
        var battle = m_battleBase;
        battle.CheckPassiveSkill();
        battle.UpdateCheckingPos(battle.m_NowFocusUnit);
        ShowBars();
        MenuBarPosAnim(IsControllableTurn && m_BattleType is BattleType.Normal or BattleType.MonsterPvp);
        UpdateTactics();
        battle.Plan = null;
        OpenTurnCameraBtn(true);
        CheckFloorObjStandEvent();
        CheckAllUnitState();
        CheckBattleEventAndEditorEventForUnit();
        m_PreviewInfoObj.Active = false;
        StartRoutine(EventPosTriggering(OnSkillTimeLineEnd));
        CheckNextTutorial();
    }

    private void OnSkillTimeLineEnd() => GoOn(hasActed: true);

    /// <summary>A walk or an action and the events that it set off are over: the battle or the turn ends, or somebody is next.</summary>
    private void GoOn(bool hasActed)
    {
        var battle = m_battleBase;
        if (battle.ctrlState == CtrlState.BattleEnd)
            return;
        if (battle.CheckBattleResult(m_AllBattleEventExList) != BattleResultType.None)
        {
            ChangeState(CtrlState.BattleEnd);
            return;
        }

        if (!battle.CheckTurnEnd() && m_BottomUnit != null)
            SetBottomInfo(m_BottomUnit);
        battle.SetCtrlState(CtrlState.None);
        battle.ReCalcAllUnitFieldBuff();
        if (IsControllableTurn)
            m_CmdPicObj.Active = true;
        if (!IsControllableTurn || m_IsAutoMode)
        {
            // Switched on during the walk.
            if (!hasActed)
                CloseWndForClickAuto();
            battle.AIEnd();
            return;
        }

        battle.CloseBaseAutoMode();
        var isGaugeLeft = IsNoRAPButFullAoyi();
        // The lessons wait for it, whatever the player has chosen.
        var endsByItself = AutoTurnEnd || IsTutorialBattle;
        // Who rests can still use a full gauge, but a walk is no reason to ask about it.
        if (endsByItself && battle.CheckTurnEnd() && !(hasActed && isGaugeLeft))
            TurnEnd();
        else if (isGaugeLeft)
            AlertYesNo.Create(null, AoyiLeftString, okFunc: TurnEnd, cancelFunc: ClickFirstOne);
        else
            SelectNext(hasActed);
    }

    private void SelectNext(bool hasActed)
    {
        var battle = m_battleBase;
        var goesOn = battle.m_NowFocusUnit is { IsAlive: true } unit && (hasActed
            ? m_BattleType == BattleType.MonsterPvp || (!unit.CannotAction && unit.HasMoveRAP())
            : !IsTeachingMoves && unit.HasMoveRAP());
        if (goesOn)
            ClickPlayerUnit(battle.m_NowFocusUnit);
        else
            ClickFirstOne();
        if (battle.m_NowFocusUnit is { IsAlive: false })
        {
            // Nobody else can act, and the turn waits for its button.
            Deselect();
            return;
        }
        if (!hasActed)
            return;
        ShowWnd_ClickPlayerUnit();
        // The blow has drawn the camera near.
        if (battle.m_NowFocusUnit is { } chosen)
            battle.CameraToFight(chosen, battle.m_OldCameraSize);
    }

    /// <summary>Nobody has action points left, but an aoyi skill, which needs none, is ready.</summary>
    private bool IsNoRAPButFullAoyi()
    {
        var units = m_battleBase.AllPlayerControlUnit.Where(unit => unit.IsAlive).ToList();
        return m_battleBase.m_NowTurn == TurnType.PLAYER && !units.Exists(unit => unit.HasMoveRAP())
            && units.Exists(unit => unit.HasFullAoyi);
    }
}
