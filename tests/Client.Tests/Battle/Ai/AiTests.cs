/*
 * Tests how units that play by themselves choose targets, skills and cells, with skills, a buff
 * and rules written here as XML rows. Some tests question a unit's Ai directly, about a single
 * condition or its default targets. Others place units and call PlayTurn, which activates one unit
 * until its turn is over and puts its logged steps and its walks into one string. Expected strings
 * therefore depend on the distances between the units and on the numbers in Row and in the skills.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using Vyr.Engine;

namespace Client.Tests.Battle.Ai;

public class AiTests() : TestBattle(Rows)
{
    /// <summary>
    /// Skills, buffs and rule groups are numbered separately, so Provoked and Medic can both be 1.
    /// </summary>
    private const uint Sword = 11, Bow = 12, Burst = 21, Mend = 22, Cheer = 23, Provoked = 1;
    private const uint Fighter = 103, Medic = 1, Cheerer = 2, Named = 3, BrokenChain = 4;
    /// <summary>
    /// Foes limits a rule to the opposing side. Any names no skill, with 0 for the id, and leaves
    /// the choice to the unit.
    /// </summary>
    private const string Foes = "cond_type='TargetSide' cond_param1='敵方'", Any = "act_param1='0' act_param2='自動選擇'";

    /// <summary>
    /// Static, because it is handed to the base constructor. The rows of a group stand in order of
    /// preference: a fighter casts, else attacks, else comes closer. An "And" row ties its
    /// condition to the next row, so the medic cures only those of its own side that have RAP and
    /// less than half their HP.
    /// </summary>
    private static readonly GameSettingContext Rows = TestGameData.Load(
        ("buff.xml", "<buff id='1' buff_type='FORCE_TARGET'/>"),
        ("skill.xml",
            Skill(Sword, "target='敵方' atk_type='傷害' atk_scale='1' cast_distance='1'") + Skill(Bow, "target='敵方' atk_type='傷害' atk_scale='1' cast_distance='3'") +
            Skill(Burst, "target='敵方' atk_type='傷害' atk_scale='1' cast_distance='2' spread_range='1' cd_time='2'") +
            Skill(Mend, "target='Player' atk_type='Cure' atk_scale='1' cast_distance='3'") + Skill(Cheer, "target='Player' atk_type='Cure' cast_distance='3'")),
        ("battle_ai.xml", string.Concat(
            Rule(Fighter, $"{Foes} act_type='CastSkill' {Any}"), Rule(Fighter, $"{Foes} target_select_rule1='LessHp' act_type='Attack'"),
            Rule(Fighter, $"{Foes} act_type='CloseToTarget'"),
            Rule(Medic, "cond_type='TargetSide' cond_param1='我方' act_type='And'"), Rule(Medic, "cond_type='TargetRAP' cond_param1='&gt;' cond_param2='0' act_type='And'"),
            Rule(Medic, $"cond_type='TargetHP' cond_param1='&lt;' cond_param2='500' act_type='CureSkill' {Any}"),
            Rule(Cheerer, $"cond_type='SelfRAP' cond_param1='&gt;' cond_param2='0' act_type='BuffSkill' {Any}"),
            Rule(Named, $"{Foes} act_type='CastSkill' act_param1='{Burst}'"),
            Rule(BrokenChain, "cond_type='SelfRAP' cond_param1='&gt;' cond_param2='9' act_type='And'"), Rule(BrokenChain, "cond_type='Random' cond_param1='&gt;' cond_param2='0' act_type='And'"),
            Rule(BrokenChain, $"{Foes} act_type='Attack'"))));

    // Around the enemy at (5, 5), by distance: a friend and boss with 100 HP, players with 50 and 49 HP, one of the third side with 1 RAP.
    [Theory]
    [InlineData(AiCondType.TargetSide, "敵方", "", "", "2 3 4")]
    [InlineData(AiCondType.TargetSide, "我方英雄", "", "", "1")]
    [InlineData(AiCondType.TargetSide, "其他", "", "", "4")]
    [InlineData(AiCondType.TargetDistance, "敵方", ">", "1", "2 3 4")]
    [InlineData(AiCondType.TargetDistance, "敵方", ">", "2", null)]
    [InlineData(AiCondType.TargetDistance, "敵方", ">=", "2", "2 3 4")]
    [InlineData(AiCondType.TargetDistance, "敵方", "<", "3", "2")]
    [InlineData(AiCondType.TargetHP, "<=", "500", "", "3 2")]
    [InlineData(AiCondType.TargetHP, "<", "400", "10", "3")]
    [InlineData(AiCondType.TargetRAP, "<", "2", "", "4")]
    [InlineData(AiCondType.TargetElement, "火", "", "", "1 2 3 4")]
    [InlineData(AiCondType.SelfHP, "<", "1000", "", null)]
    [InlineData(AiCondType.SelfRAP, "=", "4", "", "self")]
    [InlineData(AiCondType.DefendTimes, "=", "1", "", "self")]
    [InlineData(AiCondType.AttackTimes, "=", "1", "", null)]
    [InlineData(AiCondType.UnitCount, "敵方", "=", "2", "1 2 3 4")]
    [InlineData(AiCondType.UnitCount, "我方英雄", "=", "1", "1 2 3 4")]
    [InlineData(AiCondType.UnitCount, "nobody", ">=", "0", null)]
    [InlineData(AiCondType.Random, "<=", "1000", "", "1 2 3 4")]
    public void ConditionsChooseTargets(AiCondType type, string first, string second, string third, string? left)
    {
        // "More than" a distance is judged by the nearest opponent. With opponents 2, 3 and 4
        // away, "> 1" keeps all three and "> 2" none, while "< 3" keeps just the one at 2. HP
        // counts in thousandths, so 50 of 100 meets "<= 500". The opposing side includes the third
        // side for TargetSide, but UnitCount finds only the two living players.
        Place(UnitType.Other, 9, 5).SetRAP(1);
        Place(UnitType.Player, 8, 5).UpdateHP(-51, 1, true);
        Place(UnitType.Player, 7, 5).UpdateHP(-50, 1, true);
        // Falls at once, so it must not turn up in any result.
        Place(UnitType.Player, 1, 1).UpdateHP(-100, 1, true);
        Place(UnitType.Enemy, 6, 5, new EnemySetting { HP = 100, level = 1, RAP = 4, _IsBoss = Solution.YES });
        var ai = Place(UnitType.Enemy, 5, 5).Ai!;
        ai.IncrementDefendTimes();
        var row = new BattleAiSetting { Group = 1, CondType = type, _CondParam1 = first, _CondParam2 = second, _CondParam3 = third };
        // A row made by hand has to be completed here before its condition can be judged.
        row.OnLoadFinished();
        var targets = ai.GetDefaultTargetQuery();

        var holds = ai.IsCondClear(row, ref targets);

        // The living units stand on row 5, so x - 5 is the distance from the asking unit. The
        // order of the targets is checked too: for HP, the weaker one at 3 comes before the one at
        // 2.
        Assert.Equal(left, !holds ? null : ai.CondSelf ? "self" : string.Join(' ', targets.Select(unit => unit.m_Pos.x - 5)));
        // Only the Random condition may draw, and just once, since a stray draw would shift the
        // dice that follow.
        Assert.Equal(type == AiCondType.Random ? 1 : 0, Draws());
    }

    [Fact]
    public void AProvokedUnitSeesOnlyWhoProvokedItWhileThatOneLives()
    {
        var (unit, near, far) = (Unit(5, 5, Fighter), Foe(6, 5), Foe(9, 9));
        unit.ActiveBonusBuff(far, Rows.Buffs.Find(Provoked)!, true, 2, false, false, BattleBase.TurnType.ENEMY);

        // The provoker is the only target though another foe stands next to the unit; once it has
        // fallen, the buff no longer binds.
        Assert.Equal([far], unit.Ai!.GetDefaultTargetQuery());
        far.UpdateHP(-100, 1, true);
        Assert.Equal([near], unit.Ai.GetDefaultTargetQuery());
    }

    /// <summary>
    /// The sword reaches 1 cell and the bow 3. Against a foe at 6 the archer stops at 3, two steps
    /// on, though it could take three. With the foe at 10 no strike is possible, and the unit walks
    /// six cells. Beside its foe it strikes twice without walking.
    /// </summary>
    [Theory]
    [InlineData(Sword, 5, "walks to 4,1; Atk 11 at 5,1")]
    [InlineData(Bow, 6, "walks to 3,1; Atk 12 at 6,1")]
    [InlineData(Sword, 10, "walks to 7,1")]
    [InlineData(Sword, 2, "Atk 11 at 2,1; Atk 11 at 2,1")]
    public void AFighterComesNoNearerThanItMustAndStrikes(uint attack, int foeAt, string turn)
    {
        Foe(foeAt, 1);
        Assert.Equal(turn, PlayTurn(Unit(1, 1, Fighter, attack)));
    }

    [Fact]
    public void ASkillIsAimedWhereItHitsMostAndThenRests()
    {
        // The burst reaches 2 cells and spreads by 1, so aimed at the empty cell 7,5 it hits both
        // foes, where 6,5 would hit one. Its cooldown then rules out a second cast.
        Foe(6, 5);
        Foe(8, 5).UpdateHP(-9, 1, true);

        // The weaker enemy is out of the sword's reach, and the nearer one is as near as can be.
        Assert.Equal("Atk 21 at 7,5; stays", PlayTurn(Unit(5, 5, Fighter, Sword, Burst)));
    }

    [Fact]
    public void ANamedSkillIsLoggedAsASkillAndNoOtherTakesItsPlace()
    {
        Foe(6, 5);
        Assert.Equal("Skill 21 at 6,5; stays", PlayTurn(Unit(5, 5, Named, Sword, Burst)));
        // This unit stands next to the foe and could strike with either skill, but its rule names
        // the burst, which it does not have.
        Assert.Equal("stays", PlayTurn(Unit(6, 6, Named, Sword, Bow)));
    }

    [Fact]
    public void AChainNarrowsTheTargetsForItsAction()
    {
        // The foe has the fewest HP but is on the wrong side, and the near friend is unhurt. The
        // friend at 8,5 has 40 of 100 HP, below the 500 thousandths, and is just within the reach
        // of 3.
        Foe(5, 6).UpdateHP(-90, 1, true);
        Unit(6, 5, Fighter);
        Unit(8, 5, Fighter).UpdateHP(-60, 1, true);

        Assert.StartsWith("Atk 22 at 8,5", PlayTurn(Unit(5, 5, Medic, Sword, Mend)));
    }

    [Fact]
    public void ABrokenChainGoesOnAtItsLastRuleAndDrawsNothingOnTheWay()
    {
        // With RAP 4 the chain breaks at its first row, which asks for more than 9. The Random row
        // must then be passed over, while the last row still leads to a strike.
        Foe(6, 5);
        var unit = Unit(5, 5, BrokenChain);
        long? drawn = null;
        Battle.m_NowFocusUnit = unit;
        Battle.StartRoutine(unit.Ai!.UnitAIAction());
        // The comparison with 0 never holds and serves only to note the draws on each check. Once
        // a step is logged the left side ends the wait, so the last count is from before the
        // strike was seen.
        StepUntilDone(Wait.Until(() => Manager.StepCollection.Count > 0 || (drawn = Manager.BattleRandom.Draws) < 0));

        Assert.Equal(0, drawn);
    }

    /// <summary>
    /// The cheerer's own rule asks for nothing but RAP, so the waiting is part of the BuffSkill
    /// action. A foe at 7 is six cells away and can strike; at 8 it is one too far.
    /// </summary>
    [Theory]
    [InlineData(7, "Atk 23 at 1,1")]
    [InlineData(8, "stays")]
    public void ABuffIsSavedUntilAnOpponentCanStrike(int foeAt, string turn)
    {
        // Three steps and a shot reach six cells.
        Place(UnitType.Enemy, foeAt, 1, Row(Fighter, Bow, 0));
        Assert.StartsWith(turn, PlayTurn(Unit(1, 1, Cheerer, Sword, Cheer)));
    }

    [Fact]
    public void AUnitWithoutRulesIsReportedAndStays()
    {
        Foe(6, 5);
        // No rules exist for group 77. The turn must end all the same, with this one error, which
        // is cleared because it was expected.
        Assert.Equal("stays", PlayTurn(Unit(5, 5, 77)));
        Assert.EndsWith("Battle Ai#77 Not Found.", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void LeavingOutHopelessCellsChoosesTheSameCellAsMeasuringAll()
    {
        // The fixed seed gives the same walls and samples in each run.
        var random = new Norv.Utilities.MersenneTwister(7);
        Battle.m_NowFocusUnit = Unit(1, 1, Fighter);
        var cells = Battle.AllCells.Select(cell => cell.m_Pos).ToList();
        foreach (var wall in cells.Where(_ => random.Next(3) == 0))
            Map.GetBattlePoint(wall)!.m_PointType = PointType.LOCK;

        foreach (var target in cells)
        {
            var reachable = cells.Where(_ => random.Next(6) == 0).ToList();
            BattleAI.TryFindToTargetClosestPos(Battle, reachable, [], target, out var chosen);
            // Measures every reachable cell as the yardstick. MinBy keeps the first of equally
            // near cells, so the search must settle ties in the same order; cells whose distance
            // is not above 0 are left out.
            Assert.Equal(reachable.Where(pos => Battle.DistanceOfTwoPos(pos, target) > 0).MinBy(pos => Battle.DistanceOfTwoPos(pos, target)), chosen);
        }
    }

    /// <summary>Activates the unit until its turn is over, and tells what it did.</summary>
    private string PlayTurn(BattleUnit unit)
    {
        var done = new List<string>();
        var hasActed = false;
        Battle.OnCtrlStateChange += () => hasActed = true;
        // One round is one activation, and a turn may take several, such as a walk and then a
        // strike.
        while (!unit.IsEnd)
        {
            var (from, logged) = (unit.m_Pos, Manager.StepCollection.Count);
            // Reset before the routine starts, so that a state change during this activation is
            // not lost.
            hasActed = false;
            Battle.StartRoutine(Battle.CheckUnitAiAction([unit], false));
            StepUntilDone(Wait.Until(() => hasActed));
            // After a skill, the battle is led through the states that follow before the next
            // activation.
            if (Battle.ctrlState == BattleBase.CtrlState.SkillTimeLineEnd)
                Pass(BattleBase.CtrlState.FloorObjTriggering, BattleBase.CtrlState.None);
            // Only the steps logged since this activation began are added.
            done.AddRange(Manager.StepCollection.Skip(logged).Select(step => $"{step.Command} {step.CommandValue} at {step.To.x},{step.To.y}"));
            if (unit.m_Pos != from || unit.IsStandBy)
                done.Add(unit.IsStandBy ? "stays" : $"walks to {unit.m_Pos.x},{unit.m_Pos.y}");
        }
        return string.Join("; ", done);
    }

    private BattleUnit Unit(int x, int y, uint group, uint attack = Sword, uint skill = 0) => Place(UnitType.Player, x, y, Row(group, attack, skill));

    private BattleUnit Foe(int x, int y) => Place(UnitType.Enemy, x, y);

    /// <summary>
    /// The tests count on these numbers: Move 3 sets how far a unit comes, RAP 4 stays below what
    /// BrokenChain asks, and with 100 HP a loss reads as a percentage.
    /// </summary>
    private static EnemySetting Row(uint group, uint attack, uint skill) => new()
    {
        level = 1, HP = 100, Atk = 10, OutputPower = 1, PhysicalDef = 10, RAP = 4, MaxRAP = 9, Move = 3, Jump = 1, AiGroupId = group, AtkSkill = attack, SkillId1 = skill,
        _IsCanControl = Solution.YES,
    };

    /// <summary>
    /// The columns go into the XML as they are, so comparison signs must come escaped.
    /// </summary>
    private static string Rule(uint group, string columns) => $"<battle_ai group='{group}' {columns}/>";

    private static string Skill(uint id, string columns) =>
        $"<skill id='{id}' skill_group_id='{id}' name='skill' skill_type='主動' skpic_id='1' cost='2' spread_shape='Diamond' {columns}/>";
}
