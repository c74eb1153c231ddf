using Assets.Modules.Battle;
using GameCore.SkillGameCore;
using static BattleSpace.BattleBase;

namespace BattleSpace;

/// <summary>A skill, a special or a tactic: first only chosen, then aimed.</summary>
public sealed class SkillPlan(BattleBase battle, BattleUnit unit, BSkill skill) : Plan(battle, unit)
{
    public const uint UseSkillString = 5101;

    public override BSkill Skill => skill;

    public override CtrlState Question => CtrlState.SpreadCheck;

    public override uint Words => UseSkillString;

    /// <summary>Specials and tactics have gauges of their own, but the walk to them is paid like any other.</summary>
    public override (int Before, int After)? Rap => skill.cBSKType is BSKType.SPSKill or BSKType.TacticsSkill && Walk.nCostStep == 0 ? null : base.Rap;

    private SkillSetting Row => skill.xmlData!;

    /// <summary>The same skill, aimed at a cell or over it; nothing if it would meet nobody.</summary>
    public SkillPlan? AimAt(GridPos cell)
    {
        var paths = Battle.m_SkillFocusUnitFMD.Count > 0 ? Battle.m_SkillFocusUnitFMD : Battle.m_FocusUnitFMD;
        if (new CastPlanner(Battle, Unit, skill).PlanCast(paths, cell, GetMoveBeforeUseRAP(Unit, Walk)) is not var (path, aim, targets))
            return null;
        var areas = SkillAreas.GetSkillCastEffectPos(Row, Battle, Battle.m_BattleMap, path.vTo, Unit.m_BHero!.TotalJump, Unit.MoveType, false);
        return new SkillPlan(Battle, Unit, skill) { Walk = Battle.WayTo(Unit, path.vTo), Aim = aim, Area = areas[aim], Targets = targets };
    }

    public override void Mark()
    {
        Battle.SetCellsStatus(Area, Row.Atktype == AtkType.Cure ? SetCellType.Cure : SetCellType.Danger, true);
        if (Row.SpreadShape == SpreadShape.ShiftAttack_LookTerrain && Battle.DashesThrough(Unit, From, Row, Battle.GetBattleCell(Aim)))
            ShowDash();
        Battle.GetBattleCell(From)?.ShowFocusCell(true);
    }

    public override UseSkillData? Use() => Battle.GetBattleCell(Aim) is { } cell ? Battle.SkillUseCtrl(Unit, cell, skill, Area) : null;

    /// <summary>Lays a rail from where the dash begins to where its user will stand.</summary>
    private void ShowDash()
    {
        var end = GetFinalSkillSettingHasMoveToCastPos(From, Aim);
        if (!BattleCell.ConvertToMoveDirect(From, end, out var direct))
            return;
        var steps = Enumerable.Repeat(new MoveStep(direct, WayType.MOVE), (int)SkillAreas.VerticalDistance(From, end));
        Battle.ShowMovingTail(new FindMoveData { vFrom = From, vTo = end, passSteps = [.. steps] });
    }
}
