using System.Numerics;
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// The states of one action: its confirmation, what it will hit, and who is next when it is over.
public sealed partial class BattleWnd
{
    private const int AttackCost = 2;
    private const uint AoyiLeftString = 5229;

    private float TacticsShare => m_battleBase.m_TacticsLimit == 0 ? 0 : (float)m_battleBase.m_TeamTactics / m_battleBase.m_TacticsLimit;

    public void UpdateTactics()
    {
        m_TacticsBar.FillAmount = TacticsShare;
        m_TacticPoint.Active = true;
        m_TacticPoint.LocalPosition = new Vector3(TacticsShare * 315 - 200, 0, 0);
    }

    public void CheckAllUnitState() => m_battleBase.CheckAllUnitState();

    private void AskToConfirm()
    {
        var battle = m_battleBase;
        if (m_NowSkill is { cBSKType: not BSKType.AtkSkill })
        {
            battle.SetCtrlState(CtrlState.SkillCheck);
            return;
        }

        var unit = battle.m_NowFocusUnit;
        var before = unit?.m_BHero?.m_RAP ?? 0;
        var after = before + GetMoveBeforeUseRAP(unit, m_UseFMD);
        if (battle.m_NowFocusTarget is not { } target)
        {
            ShowMovingEndCheck(before, after);
            return;
        }

        battle.SetCtrlState(CtrlState.ATKCheck);
        if (!BattlePredictionAlert)
        {
            onClickAlertOK();
            return;
        }
        if (unit != null)
            battle.MoveCameraObj((unit.Object.Position + target.Object.Position) / 2 + new Vector3(0, -2, 0));
        ShowPreviewInfo(true, false, before, after - AttackCost);
    }

    private void ShowSpread()
    {
        var battle = m_battleBase;
        if (battle.m_NowFocusUnit is not { m_BHero: { } hero } user || m_NowSkill?.xmlData is not { } skill)
            return;
        var spreads = SkillAreas.GetSkillCastEffectPos(skill, battle, battle.m_BattleMap, m_UseFMD?.vTo ?? user.m_Pos, hero.TotalJump, user.MoveType, false);
        m_spreadArea = spreads.GetValueOrDefault(m_HitV2);
        var area = m_spreadArea ?? [];
        var targets = area.Select(battle.GetAliveBattleUnitByPos).OfType<BattleUnit>().Where(unit => SkillAreas.SkillCanEffectTo(user.UnitType, skill, unit.UnitType)).ToList();
        targets.ForEach(target => target.IsSkillTarget = true);
        battle.m_NowFocusTarget = targets.FirstOrDefault();
        battle.m_TempNowFocusTargets = targets;
        battle.ShowAnotherUnits(false, HeroElement.None, targets);
        foreach (var unit in battle.AllAliveUnits)
            unit.HideInfo();
        battle.SetCellsStatus(area, skill.Atktype == AtkType.Cure ? SetCellType.Cure : SetCellType.Danger, true);
        if (skill.SpreadShape == SpreadShape.ShiftAttack_LookTerrain && battle.DashesThrough(user, m_focusPos, skill, battle.GetBattleCell(m_HitV2)))
            ShowDash();
        battle.GetBattleCell(m_focusPos)?.ShowFocusCell(true);
    }

    /// <summary>Lays a rail from where the dash begins to where its user will stand.</summary>
    private void ShowDash()
    {
        var end = GetFinalSkillSettingHasMoveToCastPos(m_focusPos, m_HitV2);
        if (!BattleCell.ConvertToMoveDirect(m_focusPos, end, out var direct))
            return;
        var steps = Enumerable.Repeat(new MoveStep(direct, WayType.MOVE), (int)SkillAreas.VerticalDistance(m_focusPos, end));
        m_battleBase.ShowMovingTail(new FindMoveData { vFrom = m_focusPos, vTo = end, passSteps = [.. steps] });
    }

    private void EndAction()
    {
        var battle = m_battleBase;
        battle.CheckPassiveSkill();
        battle.UpdateCheckingPos(battle.m_NowFocusUnit);
        foreach (var unit in battle.AllAliveUnits)
            unit.ShowInfo();
        MenuBarPosAnim(IsControllableTurn && m_BattleType is BattleType.Normal or BattleType.MonsterPvp);
        UpdateTactics();
        battle.m_TempNowFocusTargets.Clear();
        battle.m_NowFocusTarget = null;
        m_NowSkill = null;
        OpenTurnCameraBtn(true);
        battle.ClearTargetMark();
        CheckFloorObjStandEvent();
        CheckAllUnitState();
        CheckBattleEventAndEditorEventForUnit();
        m_PreviewInfoObj.Active = false;
        StartRoutine(EventPosTriggering(OnSkillTimeLineEnd));
        CheckNextTutorial();
    }

    /// <summary>The action and the events that it set off are over.</summary>
    private void OnSkillTimeLineEnd()
    {
        var battle = m_battleBase;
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
            battle.AIEnd();
            return;
        }

        battle.CloseBaseAutoMode();
        if (IsNoRAPButFullAoyi())
            AlertYesNo.Create(null, AoyiLeftString, okFunc: TurnEnd, cancelFunc: ClickFirstOne);
        else if (AutoTurnEnd && battle.CheckTurnEnd())
            TurnEnd();
        else
            SelectNext();
    }

    private void SelectNext()
    {
        var battle = m_battleBase;
        if (battle.m_NowFocusUnit is { IsAlive: true } unit && (m_BattleType == BattleType.MonsterPvp || (!unit.CannotAction && unit.HasMoveRAP())))
            ClickHasUnitEvent(UnitType.Player, unit, battle.GetBattleCell(unit.m_Pos)!);
        else
            ClickFirstOne();
        ShowWnd_ClickPlayerUnit();
        if (battle.m_NowFocusUnit is { } chosen)
            battle.CameraToFocusCell(chosen.m_Pos, battle.m_OldCameraSize);
    }

    /// <summary>Nobody has action points left, but an aoyi skill, which needs none, is ready.</summary>
    private bool IsNoRAPButFullAoyi()
    {
        var heroes = m_battleBase.AllPlayerUnitList.Where(unit => unit.IsAlive).Select(unit => unit.m_BHero!).Where(hero => hero.bIsCanControl).ToList();
        return m_battleBase.m_NowTurn == TurnType.PLAYER && heroes.TrueForAll(hero => hero.m_RAP < AttackCost)
            && heroes.Exists(hero => hero.m_MaxAoyi > 0 && hero.m_AoyiPower >= hero.m_MaxAoyi);
    }
}
