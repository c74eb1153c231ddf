/*
 * Drives a battle through its turns and checks who plays next, what each change of turn does to
 * units, and the state in which control returns. Units come in three kinds: Led makes heroes the
 * player commands, a plain Place on the player's side makes units lent by the stage, which play in
 * the PLAYERPET turn, and Slime makes monsters. ChangeTurn moves on directly, while AIEnd lets the
 * computer continue and may need steps to finish. Buff attaches rows from the same Rows that the
 * battle is built on.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using static BattleSpace.BattleBase;

namespace Client.Tests.Battle.Turns;

public class TurnTests() : TestBattle(Rows)
{
    /// <summary>
    /// All but the last are ids of buff rows; Mend is a skill row, so sharing the number 1 with
    /// Generous is no clash.
    /// </summary>
    private const uint Generous = 1, Stingy = 2, Bleeding = 3, Poison = 4, Sap = 6, Mend = 1;

    /// <summary>
    /// Skill 1 gives buff 5 for two turns, and buff 5 restores 10 HP at a turn's end, which is
    /// where the 20 HP in the two-turn test come from. Changing a number here changes expected
    /// values below.
    /// </summary>
    private static readonly GameSettingContext Rows = TestGameData.Load(
        ("sysval.xml", TestGameData.Least["sysval.xml"] + "<sysval id='330' sp_val='10000'/><sysval id='333' sp_val='4'/><sysval id='340' sp_val='50'/>"),
        ("battle_ai.xml", "<battle_ai group='102' act_type='Stand'/><battle_ai group='103' act_type='Stand'/>"),
        ("monster.xml", "<monster id='1' name='Slime' element='水' dmg_type='魔法' base_hp='100' rap='3' max_rap='9'/>"),
        ("monster_gene.xml", "<monster_gene id='101' group='1' prob='1' type='洗鍊' able_type1='HP' able_val1='1' able_type2='HP' able_val2='1' able_type3='HP' able_val3='1'/>"),
        ("buff.xml",
            "<buff id='1' buff_type='TACTIC_CHANGE_ADD' buff_scale='0.5' buff_add='1'/><buff id='2' buff_type='TACTIC_CHANGE_ADD' buff_add='-20'/>" +
            "<buff id='3' buff_type='BLEED' buff_scale='0.5' buff_add='99' debuff='是'/><buff id='4' buff_type='POISONING' buff_add='999' debuff='是'/>" +
            "<buff id='5' buff_type='TURN_END_HP_RECOVERY' buff_add='10'/><buff id='6' buff_type='HP_MAX_ADD' buff_add='20'/>"),
        ("skill.xml", "<skill id='1' skill_type='ACTIVE' bonus_then_dmg_effect1='Buff' bonus_then_dmg_effect_val1='5' bonus_then_dmg_dur1='2'/>"));

    /// <summary>
    /// The round rises after the enemy's turn. A third side gets its turn between PLAYERPET and
    /// ENEMY even if its only unit has fallen, and MonsterPvp leaves out PLAYER.
    /// </summary>
    [Theory]
    [InlineData(BattleType.Normal, false, "PLAYERPET 1, ENEMY 1, PLAYER 2, PLAYERPET 2")]
    [InlineData(BattleType.Normal, true, "PLAYERPET 1, OTHER 1, ENEMY 1, PLAYER 2")]
    [InlineData(BattleType.MonsterPvp, false, "PLAYERPET 1, ENEMY 1, PLAYERPET 2, ENEMY 2")]
    public void SidesTakeTurns(BattleType type, bool hasFallenThirdSide, string turns)
    {
        Manager.SetSrtting(new M2C_BattleStart { battleType = type });
        Battle.m_nRound = 1;
        if (hasFallenThirdSide)
            Place(UnitType.Other, 1, 1).UpdateHP(-100, 1, true);
        var heard = new List<string>();
        Battle.OnCtrlStateChange += () => heard.Add($"{Battle.m_NowTurn} {Battle.m_nRound}");

        for (var i = 0; i < 4; i++)
            Battle.ChangeTurn();
        // Neither this nor the further ChangeTurn may be heard, so the list stays at the four
        // entries.
        Battle.SetCtrlState(CtrlState.BattleEnd);
        Battle.ChangeTurn();

        Assert.Equal(turns, string.Join(", ", heard));
    }

    [Fact]
    public void EachSideIsRefilledWhenItsOwnTurnEnds()
    {
        BattleUnit[] units = [Led(1, 1), Place(UnitType.Player, 2, 1), Place(UnitType.Enemy, 3, 1)];
        var locks = new List<bool>();
        Battle.LockBattleWnd += locks.Add;
        // Each unit starts with 3 RAP and standing by, so a dash in the result means that its side
        // has not been refilled yet.
        foreach (var unit in units)
        {
            unit.SetRAP(3);
            unit.IsStandBy = true;
        }

        // The units are used here only to count three changes, and the spread runs them at once. A
        // player's unit turns its 3 RAP into 4 for the pool and starts over with 4, while the
        // enemy reaches 3 + 4 = 7.
        string[] after = [.. units.Select(_ =>
        {
            Battle.ChangeTurn();
            return $"{string.Join(' ', units.Select(unit => unit.IsEnd ? "-" : $"{unit.m_BHero!.m_RAP}"))} pool {Battle.m_TeamTactics}";
        })];

        // The enemy keeps what it has not used; the player's side gives it to the pool.
        Assert.Equal(["4 - - pool 4", "4 4 - pool 8", "4 4 7 pool 8"], after);
        // The window is unlocked only when the turn comes back to the player.
        Assert.Equal([true, true, false], locks);
    }

    /// <summary>
    /// 3 RAP is worth 4, and 2 RAP nothing. Generous makes that 4 * 1.5 + 1 = 7, or 1 from no RAP
    /// at all. The gain stops at 50 and the pool at 10000, though 9998 + 7 would be more. Stingy
    /// gives 4 - 20 = -16, which must empty a pool of 5 rather than wrap the unsigned number.
    /// </summary>
    [Theory]
    [InlineData(3, 0u, 0u, 4u)]
    [InlineData(3, Generous, 0u, 7u)]
    [InlineData(0, Generous, 0u, 1u)]
    [InlineData(2, 0u, 5u, 5u)]
    [InlineData(12, 0u, 0u, 50u)]
    [InlineData(3, Generous, 9998u, 10000u)]
    [InlineData(3, Stingy, 5u, 0u)]
    public void ARestingUnitFillsThePool(int rap, uint buff, uint before, uint after)
    {
        Step();
        var unit = Led(1, 1);
        unit.SetRAP(rap);
        if (buff != 0)
            Buff(unit, buff);
        Battle.m_TeamTactics = before;

        // An enemy goes through the same call first; the expected totals hold no share from it.
        Battle.ChangeRapToTactics(Place(UnitType.Enemy, 2, 2));
        Battle.ChangeRapToTactics(unit);

        Assert.Equal((after, 0, CtrlState.SkillTimeLineEnd, true), (Battle.m_TeamTactics, unit.m_BHero!.m_RAP, Battle.ctrlState, Battle.CheckTurnEnd()));
    }

    [Fact]
    public void BleedingActsOnTheSideThatBeginsAndIsShownAsItWasApplied()
    {
        var (enemy, other) = (Place(UnitType.Enemy, 1, 1), Place(UnitType.Other, 2, 1));
        Buff(enemy, Bleeding);
        Buff(other, Bleeding);

        // The third change brings in the enemy, after the turns of PLAYERPET and OTHER. Half of
        // 100 HP is 50, below the 99 in the row. TurnStartDamage must still say 50, where half of
        // the HP now left would be 25.
        for (var i = 0; i < 3; i++)
            Battle.ChangeTurn();

        Assert.Equal((50, 50, 100, 0), (enemy.m_BHero!.m_HP, enemy.TurnStartDamage, other.m_BHero!.m_HP, other.TurnStartDamage));
    }

    [Fact]
    public void TheGreatestHpSinkWhenTheirEffectEnds()
    {
        var unit = Place(UnitType.Enemy, 1, 1);
        // With no turns left the effect still raises the maximum until it is removed, so healing
        // can reach 120. The next change removes it and HP must come down to the plain maximum of
        // 100.
        Buff(unit, Sap, 0);
        unit.UpdateHP(20, 1, true);
        Assert.Equal(120, unit.m_BHero!.m_HP);

        Battle.ChangeTurn();

        Assert.Equal(100, unit.m_BHero.m_HP);
    }

    [Fact]
    public void AMonsterThatDiesOfPoisonLeavesTheBoardAndCanLoseTheBattle()
    {
        // An enemy has to stand, so that the monster's death leaves only the player's side empty.
        Place(UnitType.Enemy, 5, 5);
        var monster = Place(UnitType.Player, 1, 1, Slime());
        Buff(monster, Poison);

        Battle.ChangeTurn();
        Battle.AIEnd();
        // The end comes over several steps, so the test waits for the state. The turn must not
        // have moved on from PLAYERPET by then.
        StepUntilDone(Vyr.Engine.Wait.Until(() => Battle.ctrlState == CtrlState.BattleEnd));

        Assert.Equal((TurnType.PLAYERPET, false), (Battle.m_NowTurn, monster.Object.Active));
    }

    /// <summary>The first is lent by the stage, and the opponent a monster, as in the arena, where the player leads no heroes.</summary>
    [Theory]
    [InlineData(BattleType.Normal), InlineData(BattleType.MonsterPvp)]
    public void AnEffectForTwoTurnsComesTwiceWhoeverGivesItToWhom(BattleType type)
    {
        Manager.SetSrtting(new M2C_BattleStart { battleType = type });
        List<(BattleUnit Unit, TurnType Turn)> fighters =
            [(Place(UnitType.Player, 1, 1), TurnType.PLAYERPET), (Place(UnitType.Enemy, 5, 5, Slime()), TurnType.ENEMY)];
        // MonsterPvp has no PLAYER turn, so a hero there could not give anything in a turn of its
        // own.
        if (type == BattleType.Normal)
            fighters.Add((Led(2, 1), TurnType.PLAYER));

        // Tries each giver with each taker, the giver itself included. Turn and HP are set anew
        // for each pair because 20 changes need not end on the turn they began with; they are more
        // than enough for the effect to run out. 50 + 2 * 10 = 70 shows that it came exactly
        // twice.
        foreach (var (giver, turn) in fighters)
        {
            foreach (var (taker, _) in fighters)
            {
                (Battle.m_NowTurn, taker.m_BHero!.m_HP) = (turn, 50);
                Battle.m_BattleCalc.CalculateBonusThenDmgBuff(Battle, giver, Rows.Skills.Find(Mend)!, [taker]);
                for (var i = 0; i < 20; i++)
                    Battle.ChangeTurn();
                // The turn stands on both sides only so that a failure names the giver's turn.
                Assert.Equal((turn, 70), (turn, taker.m_BHero.m_HP));
            }
        }
    }

    [Fact]
    public void TheComputerTakesUnitsByTheirOrderOnceTheStagesEventsHavePlayed()
    {
        Led(1, 1);
        BattleUnit[] enemies = [Place(UnitType.Enemy, 5, 5), Place(UnitType.Enemy, 6, 5), Place(UnitType.Enemy, 7, 5)];
        // A higher order acts later: the first enemy goes last, and the two left alone keep the
        // order in which they were placed.
        enemies[0].SetActionOrder(2);
        var acted = new List<BattleUnit>();
        Battle.OnSetBattleWndInfoUnit += acted.Add;
        // Stands in for the check of floor objects after a unit's action: it walks the state back
        // to None and calls AIEnd, which takes the next unit. Without it the computer would stop
        // after one unit.
        Battle.OnCtrlStateChange += () =>
        {
            if (Battle.ctrlState != CtrlState.AutoCheckFloorObjIng)
                return;
            Pass(CtrlState.FloorObjTriggering, CtrlState.None);
            Battle.AIEnd();
        };
        // Holds the computer back until a unit has acted. The five steps below must therefore pass
        // without any action, until the flag is cleared by hand.
        Battle.WaitPlayBattleEvent += () => Battle.m_WaitBattleEventPlay = acted.Count == 0;
        Battle.m_NowTurn = TurnType.ENEMY;
        Battle.SetAutoMode(true);
        Battle.SetAutoMode(false);

        Battle.AIEnd();
        Step(5);
        Assert.Empty(acted);
        Battle.m_WaitBattleEventPlay = false;
        Step(20);

        Assert.Equal([enemies[1], enemies[2], enemies[0]], acted);
        Assert.Equal((TurnType.PLAYER, false), (Battle.m_NowTurn, Battle.m_IsAutoMode));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void AutomaticPlayHandsBackALivingUnitOfThePlayerThatCanMove(bool isOffAlready)
    {
        var (fallen, tired, fresh) = (Led(1, 1), Led(2, 1), Led(3, 1));
        fallen.UpdateHP(-100, 1, true);
        tired.SetRAP(1);
        // The focus is on an enemy, so the battle has to look for a unit. One candidate is dead
        // and one has 1 RAP, too little to act, which leaves the third.
        Battle.m_NowFocusUnit = Place(UnitType.Enemy, 5, 5);
        BattleUnit? chosen = null;
        Battle.OnClickPlayerUnit += unit => chosen = unit;
        Battle.SetAutoMode(true);
        Battle.SetAutoMode(false);
        if (isOffAlready)
            Battle.CloseBaseAutoMode();

        Battle.AIEnd();

        Assert.Equal((fresh, false, CtrlState.None), (chosen, Battle.m_IsAutoMode, Battle.ctrlState));
    }

    /// <summary>
    /// A move by hand goes to MovingCheck. One made by the computer returns to None if automatic
    /// play has been switched off meanwhile, and otherwise goes on to the floor check. In
    /// MonsterPvp the player commands the PLAYERPET turn, so it behaves like a move by hand.
    /// </summary>
    [Theory]
    [InlineData(TurnType.PLAYER, BattleType.Normal, false, false, CtrlState.MovingCheck)]
    [InlineData(TurnType.PLAYER, BattleType.Normal, false, true, CtrlState.None)]
    [InlineData(TurnType.PLAYER, BattleType.Normal, true, true, CtrlState.AutoCheckFloorObjIng)]
    [InlineData(TurnType.PLAYERPET, BattleType.Normal, false, true, CtrlState.AutoCheckFloorObjIng)]
    [InlineData(TurnType.PLAYERPET, BattleType.MonsterPvp, false, false, CtrlState.MovingCheck)]
    public void AMoveEndsInTheStateOfWhoeverPlays(TurnType turn, BattleType type, bool isAuto, bool isAiMove, CtrlState state)
    {
        Manager.SetSrtting(new M2C_BattleStart { battleType = type });
        (Battle.m_NowTurn, Battle.m_IsAutoMode, Battle.m_NowFocusUnit) = (turn, isAuto, Led(1, 1));
        Place(UnitType.Enemy, 5, 5);
        Pass(CtrlState.ViewMove);

        Battle.OnAIMoveEnd(isAiMove);

        Assert.Equal(state, Battle.ctrlState);
    }

    [Fact]
    public void AnyUnitThatCanActIsSelectedFirstWithoutASeededDraw()
    {
        BattleUnit[] able = [Led(1, 1), Led(2, 1)];
        // Two units that must not be picked: one standing by, and below it one lent by the stage.
        Led(3, 1).IsStandBy = true;
        Place(UnitType.Player, 4, 1);

        // Sixty picks make it practically certain that both units turn up if they are equally
        // likely: the chance of missing one is about 2 to the power of -59.
        var picked = Enumerable.Range(0, 60).Select(_ => Battle.GetOneUnit(BattleType.Normal, TurnType.PLAYER, UnitType.Player, true, false)!).ToHashSet();

        Assert.True(picked.SetEquals(able));
        // The seeded generator must stay untouched, since a draw here would shift the results of
        // later ones.
        Assert.Equal(0, Draws());
    }

    private static BHero Slime() => new(Rows, new GameCore.MonstersGameCore.MonsterData { SettingId = 1, Level = 1, Gene = 101 }, false);

    /// <summary>
    /// Being controllable is what places the unit in the PLAYER turn instead of PLAYERPET.
    /// </summary>
    private BattleUnit Led(int x, int y) =>
        Place(UnitType.Player, x, y, new EnemySetting { level = 1, HP = 100, RAP = 4, MaxRAP = 9, _IsCanControl = Solution.YES });

    /// <summary>
    /// The unit gives the buff to itself, and its turns are counted in those of PLAYER, whatever
    /// side the unit is on. The recalculation makes the numbers count at once.
    /// </summary>
    private static void Buff(BattleUnit unit, uint id, int turns = 9)
    {
        unit.ActiveBonusBuff(unit, Rows.Buffs.Find(id)!, false, turns, false, false, TurnType.PLAYER);
        unit.m_BHero!.ReCalcBuffAttr();
    }
}
