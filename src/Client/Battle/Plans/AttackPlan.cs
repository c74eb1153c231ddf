using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using Vyr.Engine;
using static BattleSpace.BattleBase;

namespace BattleSpace;

/// <summary>The normal attack on one opponent, after a walk if it takes one.</summary>
public sealed class AttackPlan(BattleBase battle, BattleUnit unit, BSkill attack) : Plan(battle, unit)
{
    public const uint AttackString = 5031;

    public override BSkill Skill => attack;

    public override CtrlState Question => CtrlState.ATKCheck;

    public override uint Words => AttackString;

    public override BattleCommand LoggedAs => BattleCommand.Atk;

    /// <summary>Nothing if no cell is left from which the unit reaches the target and can pay for the blow.</summary>
    public static AttackPlan? On(BattleBase battle, BattleUnit unit, BattleUnit target, GridPos aim)
    {
        if (unit.m_BHero?.GetSkill(BSKType.AtkSkill) is not { xmlData: not null } attack)
        {
            EngineLog.Error("ATK Unit Get ATKSkill ERROR!!");
            return null;
        }
        if (new CastPlanner(battle, unit, attack).PlanAttack(aim) is not { } path)
        {
            EngineLog.Info("Find useFMD ERROR!!");
            return null;
        }
        return new AttackPlan(battle, unit, attack) { Walk = battle.WayTo(unit, path.vTo), Aim = aim, Area = [aim], Targets = [target] };
    }

    public override void Mark()
    {
        if (Battle.GetBattleCell(Aim) is not { } cell)
            return;
        cell.IsDanger = true;
        cell.ShowFocusCell(true);
    }

    public override UseSkillData? Use() => Battle.GetBattleCell(Aim) is { } cell ? Battle.SkillUseCtrl(Unit, cell, Skill, null) : null;
}
