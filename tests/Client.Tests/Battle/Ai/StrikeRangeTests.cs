/*
 * Plays sample battles to their end and holds the strikes of units the player does not control
 * against the range computed for them beforehand. Watch stores these ranges when the battle
 * changes turns at PLAYERPET, notes positions and HP before a skill, and then judges who lost HP.
 * The totals over all stages finally show whether the comparison meant anything.
 */
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;
using Vyr.Tools.Preview;
using static BattleSpace.BattleBase;

namespace Client.Tests.Battle.Ai;

/// <summary>What the player is shown of a unit that plays by itself, against what it then does.</summary>
public class StrikeRangeTests : StageTest
{
    private int _strikes, _cells, _board;

    [Fact]
    public void WhoeverIsStruckStoodWhereTheEndOfTheTurnShowedIt()
    {
        // Leaders with tactics and specials, gates, a third side, an ally to protect, hunters and archers.
        foreach (var stage in (uint[])[100104, 100106, 100107, 100108, 100203, 100204, 100205, 100206, 100208, 200202])
            Watch(new SampleBattle(stage));

        // Without enough strikes, the checks in Watch would pass by having nothing to judge.
        Assert.True(_strikes > 200, $"Only {_strikes} strikes.");
        // A range that covered the whole board would contain every strike, so the average share is
        // bounded. Two units with 30 and 50 of 100 cells give 80 / 200 = 0.4.
        Assert.InRange((float)_cells / _board, 0.2f, 0.7f);
    }

    private void Watch(SampleBattle stage)
    {
        var fight = new SampleFight(stage.Deploy(stage.Stage.RecommendLv, 10001, 10002, 30001, 10004, 30002, 10003));
        var battle = fight.Battle;
        Dictionary<BattleUnit, HashSet<GridPos>> shown = [];
        Dictionary<BattleUnit, (GridPos Pos, int HP)> before = [];
        BattleUnit? attacker = null;
        var (fallen, idle) = (0, 0);
        battle.OnUnitSkillPos += (unit, _, _) =>
        {
            // The previous strike is judged first, because the values it is compared with are
            // replaced just below.
            Judge();
            attacker = unit;
            before = battle.AllAliveUnits.ToDictionary(other => other, other => (other.m_Pos, other.m_BHero!.m_HP));
        };
        fight.Acted += () =>
        {
            idle = 0;
            Judge();
            if (battle is not { ctrlState: CtrlState.ChangeTurning, m_NowTurn: TurnType.PLAYERPET })
                return;
            fallen = CountFallen();
            shown = battle.AllAliveUnits.Where(unit => !unit.m_BHero!.bIsCanControl)
                .ToDictionary(unit => unit, unit => new StrikeRange(battle, unit, null).Rings().SelectMany(ring => ring).ToHashSet());
            _cells += shown.Values.Sum(range => range.Count);
            _board += shown.Count * battle.AllCells.Count(cell => battle.m_BattleMap.CheckCellCanStayUnit(cell.m_Pos.x, cell.m_Pos.y));
        };
        // The count starts again with each action, so a battle in which nothing more happens ends
        // after 900 rounds instead of hanging the test.
        while (!fight.IsOver && ++idle < 900)
            Loop.Step(5);

        // Who falls meanwhile opens a way that nobody can foresee.
        void Judge()
        {
            // Units without a stored range are passed over, as are strikes during the player's own
            // turn.
            if (attacker != null && shown.TryGetValue(attacker, out var range) && battle.m_NowTurn != TurnType.PLAYER && fallen == CountFallen())
            {
                // Whoever has fewer HP than before the skill was struck. The cell is the one it
                // stood on then, wherever it is now.
                foreach (var (target, (pos, hp)) in before.Where(unit => unit.Key.UnitType != attacker.UnitType && unit.Key.m_BHero!.m_HP < unit.Value.HP))
                {
                    _strikes++;
                    Assert.True(range.Contains(pos), $"{stage.Stage.Id}, round {battle.m_nRound}: {attacker} strikes {target} on {pos}.");
                }
            }
            // Cleared so that a strike is judged only once.
            attacker = null;
        }

        int CountFallen() => battle.AllUnitList.Count(unit => !unit.IsAlive);
    }
}
