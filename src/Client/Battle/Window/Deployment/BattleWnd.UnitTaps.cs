using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.SkillGameCore;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// A tap on a figure rather than on its cell, in the deployment and in the battle.
public sealed partial class BattleWnd
{
    public void BattleUnitClick(BattleUnit? unit)
    {
        if (unit?.m_BHero is not { bExist: true })
            return;
        var (battle, state) = (m_battleBase, m_battleBase.ctrlState);
        var own = battle.GetBattleCell(unit.m_Pos)!;
        if (IsDeploying && !IsDragBattleUnit)
            Inspect(own, unit);
        if (state is not (CtrlState.None or CtrlState.ViewMove or CtrlState.ViewSkill or CtrlState.ViewSpread))
            return;

        // The chosen unit is seen where its walk has taken it.
        var cell = (unit == battle.m_NowFocusUnit ? battle.GetBattleCell(battle.m_MoveTmpPos) : null) ?? own;
        if (state == CtrlState.ViewSkill && m_NowSkill != null)
        {
            // Whoever only stands in the way of a line is no aim: a click there goes back.
            var isMeant = unit != battle.m_NowFocusUnit && IsTarget(battle.m_NowFocusUnit!.UnitType, unit.UnitType, m_NowSkill.xmlData!.aTarget == SkillEffectTarget.Player);
            if (cell.IsSkill || cell.IsCure || (isMeant && MayAimAt(cell)))
                StartRoutine(ShowSkillPreview(m_NowSkill, battle.m_NowFocusUnit!, cell));
            else
                onClickAlertBack();
        }
        else if (unit.IsAlive)
        {
            ClickHasUnitEvent(unit.UnitType, unit, cell);
        }
    }
}
