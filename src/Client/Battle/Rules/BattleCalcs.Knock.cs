using BattleSpace;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using Norv.Utilities;

namespace Assets.Modules.Battle;

/// <remarks>Pushing units away.</remarks>
public partial class BattleCalcs
{
    private void Knock(BattleBase battle, BattleUnit attacker, BattleUnit defender, HitEffects effects, IDictionary<GridPos, BattleUnit> knocks)
    {
        var distance = 0;
        foreach (var knock in effects.Knocks)
        {
            if (knock.ReadEffect<int>() is { } value && value > distance
                && (knock.bonusIF == BonusIF.SkillNone || (knock.ReadCondition<float>() is { } chance && Roll(chance))))
                distance = value;
        }
        if (distance > 0 && GetKnockPos(battle, attacker, defender, distance, knocks.Keys) is { } pos)
            knocks[pos] = defender;
    }

    /// <summary>Where a push ends, or nothing when the unit stays. Who is stopped on the way costs a draw.</summary>
    /// <param name="taken">The cells on which others land by the same hit.</param>
    public GridPos? GetKnockPos(BattleBase battle, BattleUnit attacker, BattleUnit defender, int distance, ICollection<GridPos> taken)
    {
        if (distance < 1 || battle.m_BattleMap.GetBattlePoint(defender.m_Pos) is not { } start)
            return null;
        var away = defender.m_Pos - attacker.m_Pos;
        var direct = away.x != 0 ? (away.x < 0 ? MoveDirect.LEFT : MoveDirect.RIGHT) : away.y < 0 ? MoveDirect.DOWN : MoveDirect.UP;
        // Units that stand askew are pushed askew.
        var step = away.x != 0 ? new GridPos(Math.Sign(away.x), Math.Sign(away.y)) : direct.ToStep();
        GridPos? reached = null;
        var pos = defender.m_Pos;
        for (var i = 0; i < distance; i++)
        {
            pos += step;
            var point = battle.m_BattleMap.GetBattlePoint(pos);
            if (point is not { canMove: true } || battle.GetAliveBattleUnitByPos(pos) != null || taken.Contains(pos)
                || (defender.MoveType == ForceType.Army && point.GetPointLayer() - start.GetPointLayer() > defender.m_BHero?.TotalJump))
            {
                Probability.Prob100(Manager.BattleRandom, 100);
                return reached;
            }
            // Who flies cannot end on a closed side, but gets over it.
            if (defender.MoveType == ForceType.Army || BattleMap.IsWayTypeMoveable(defender.MoveType, point[direct.ToWay()]))
                reached = pos;
        }
        return reached;
    }
}
