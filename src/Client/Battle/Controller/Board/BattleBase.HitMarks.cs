using Assets.Modules.Battle;
using GameCore.SkillGameCore;

namespace BattleSpace;

/// <remarks>What speaks for attacking a unit, shown over its head.</remarks>
public partial class BattleBase
{
    /// <param name="pos">The cell that the attack would come from.</param>
    public void UpdateInfoText(GridPos pos, BattleUnit atkunit, BattleUnit targetUnit)
    {
        targetUnit.RestMark?.Active = false;
        if (m_BattleMap.GetBattlePoint(pos) is not { } from || m_BattleMap.GetBattlePoint(targetUnit.m_Pos) is not { } to
            || atkunit.m_BHero is not { } attacker || targetUnit.m_BHero is not { } target)
            return;
        var isStronger = BattleCalcs.IsStrongAgainst((int)attacker.Element, (int)target.Element);
        // Magic gains nothing by it.
        var isHigher = from.GetPointLayer() > to.GetPointLayer() && attacker.GetSkill(BSKType.AtkSkill)?.xmlData is { DmgType: SkillDamageType.Physic };
        targetUnit.m_AdvenceText?.Active = isStronger;
        targetUnit.m_HeightText?.Active = isHigher;
        if (!attacker.GetSkillS(BSKType.AtkSkill).Any())
            return;
        targetUnit.m_PWeakText?.Active = false;
        targetUnit.m_MWeakText?.Active = false;
        targetUnit.RestMark?.Active = isStronger || isHigher;
    }
}
