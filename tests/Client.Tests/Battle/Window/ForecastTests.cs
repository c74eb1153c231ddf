/*
 * Checks that what the player is shown before acting matches what the battle then does, and that a
 * cast is planned from a sensible cell. The constructor puts a hero on (2, 5) with 6 RAP, makes
 * him the focus unit and stores his walking paths, which the later steps rely on. The forecast
 * tests calculate an attack result, wrap it in a forecast and compare health, critical chance and
 * answer with worked numbers. The planner tests ask for a path, an aim and targets, or for null
 * where no cast is possible.
 */
using Assets.Modules.Battle;
using BattleSpace;
using Client.Tests.Battle.Controller;
using GameCore.BattleGameCore;

namespace Client.Tests.Battle.Window;

public sealed class ForecastTests : SkirmishTest
{
    private readonly BattleUnit _hero;

    public ForecastTests()
    {
        _hero = Battle.m_NowFocusUnit = Fighter(UnitType.Player, 2, 5, rap: 6);
        // The figure starts on the hero's own cell; tests move this position to act as if the
        // player had dragged the figure elsewhere.
        Battle.m_MoveTmpPos = _hero.m_Pos;
        Battle.m_FocusUnitFMD = Battle.GetAllFindMovePath(_hero);
    }

    /// <summary>The hero walks three cells and climbs one layer; a friend supports, and the enemy strikes back.</summary>
    [Theory]
    [InlineData(Strike, 1005, 795, 916, 1, true)]
    [InlineData(Strike, 210, 0, 1005, 1, false)]
    [InlineData(Strike, 210, 100, 976, 1, true, Shielded, Padded)]
    [InlineData(Strike, 210, 1, 916, 1, true, Undaunted)]
    [InlineData(Strike, 210, 1, 1005, 1, false, Undaunted, Frozen)]
    [InlineData(Bloody, 1005, 805, 816, 0, true)]
    [InlineData(Bloody, 1005, 905, 876, 0, true, Shielded, Padded)]
    [InlineData(Burst, 1005, 905, 1005, 0, false)]
    public void WhatIsForeseenFromTheEndOfAWalkComesTrue(uint skillId, int hp, int enemyAfter, int heroAfter, int crit, bool isAnswered, params uint[] buffs)
    {
        // Strike takes 210, so 1005 falls to 795 and an enemy with exactly 210 dies without
        // answering. Undaunted leaves him 1 health and his answer, unless he is also Frozen. The
        // answer costs the hero 89, or 29 when he is shielded. Bloody costs the hero 100 more than
        // Strike does in the same setting: 816 against 916, and 876 against 976.
        var (enemy, skill, walk) = (Fighter(UnitType.Enemy, 6, 5, hp), Learn(skillId), Battle.m_FocusUnitFMD.Single(path => path.vTo == At(5, 5)));
        // Heights count downwards, so -1 is one layer up, and the forecast shows it as 1.
        Map.GetBattlePoint(At(5, 5))!.m_PointHeight = -1;
        Give(enemy, Counter);
        Give(Fighter(UnitType.Player, 7, 5), Support);
        foreach (var buff in buffs)
            Give(enemy, buff);
        // The hero gets the shield too, which softens the blow he receives in return; Padded stays
        // with the enemy.
        if (buffs.Contains(Shielded))
            Give(_hero, Shielded);
        var before = Battle.DescribeState();

        // The position is read inside the callback, so the attack is calculated from the end of
        // the walk and not from where the hero stands.
        var forecast = Battle.AsIfWalked(_hero, walk, () => new Forecast(
            Battle, _hero, skill, Battle.m_BattleCalc.CalculateAttackResult(Battle, _hero, _hero.m_Pos, skill.xmlData!, false, [enemy]), enemy.m_Pos));
        // Foreseeing must leave no trace: the described state has to be the same as before.
        Assert.Equal(before, Battle.DescribeState());
        Assert.Equal((enemyAfter, heroAfter, crit, isAnswered), (forecast.Target.HpAfter, forecast.Attacker.HpAfter, forecast.Attacker.CritPercent, forecast.Target.Skill != null));
        Assert.Equal((1, 0, 0), (forecast.Attacker.Height, forecast.Target.Height, forecast.Target.CritPercent));

        // Now the walk and the skill are carried out for real, and the resulting health must equal
        // the forecast.
        _hero.SetPos(5, 5, true);
        Battle.SkillTimeLinePlay(Battle.SkillUseCtrl(_hero, Battle.GetBattleCell(enemy.m_Pos)!, skill, null)!, 0);
        Play(new[] { Vyr.Engine.Wait.Until(() => Battle.ctrlState == BattleBase.CtrlState.SkillTimeLineEnd) }.GetEnumerator());
        Assert.Equal((enemyAfter, heroAfter), (enemy.m_BHero!.m_HP, _hero.m_BHero!.m_HP));
    }

    [Fact]
    public void AFriendWhoMayStayAwayIsShownButNotCounted()
    {
        var (enemy, skill) = (Fighter(UnitType.Enemy, 6, 5), Learn(Strike));
        _hero.SetPos(5, 5, true);
        Give(Fighter(UnitType.Player, 7, 5), Unsure);
        var blow = Battle.m_BattleCalc.CalculateAttackResult(Battle, _hero, _hero.m_Pos, skill.xmlData!, false, [enemy]);

        var forecast = new Forecast(Battle, _hero, skill, blow, enemy.m_Pos);

        Assert.Single(forecast.Supporters);
        // HpChange is negative for damage, so adding it gives the health after the hero's own
        // blow, without the unsure friend's share.
        Assert.Equal(enemy.m_BHero!.m_HP + blow[0].HpChange, forecast.Target.HpAfter);
    }

    /// <summary>
    /// At level 2 one step of growth is added before cutting: 0.08 + 0.02 gives 10, and 0.15 +
    /// 0.005 gives 15.5, which is cut to 15 and not rounded up.
    /// </summary>
    [Theory]
    [InlineData(0.08f, 0.01f, 9), InlineData(0.08f, 0.02f, 10), InlineData(0.15f, 0.005f, 15)]
    public void AChanceIsCutToWholePercentsOnlyOnce(float luck, float perLevel, int percent)
    {
        var row = new EnemySetting { level = 2, HP = 100, RAP = 4, MaxRAP = 9, AtkSkill = Strike, Luck = luck, GrowLuck = perLevel };
        var (lucky, enemy) = (Place(UnitType.Player, 5, 5, row), Fighter(UnitType.Enemy, 6, 5));
        var blow = Battle.m_BattleCalc.CalculateAttackResult(Battle, lucky, lucky.m_Pos, Learn(Strike).xmlData!, false, [enemy]);

        Assert.Equal(percent, new Forecast(Battle, lucky, Learn(Strike), blow, enemy.m_Pos).Attacker.CritPercent);
    }

    [Fact]
    public void CardsKnowShieldsAndWhoCuresHimselfIsWellOnBothSides()
    {
        var (near, far) = (Fighter(UnitType.Enemy, 3, 5), Fighter(UnitType.Enemy, 4, 5));
        Give(far, Shielded);
        // Burst takes 100 from the open enemy, 1005 to 905, but only 40 from the shielded one,
        // 1005 to 965. The first target is the aimed one; the other goes to Others.
        Assert.Equal((905, 965), (Foresee(Burst, near, far).Target.HpAfter, Foresee(Burst, near, far).Others.Single().HpAfter));

        _hero.UpdateHP(-300, 1, false);
        // The hero drops to 705 and heals 100. As caster and target at once, he must show 805 on
        // both cards.
        Assert.Equal((805, 805), (Foresee(Heal, _hero).Attacker.HpAfter, Foresee(Heal, _hero).Target.HpAfter));

        Forecast Foresee(uint skill, params BattleUnit[] targets) => new(
            Battle, _hero, Learn(skill), Battle.m_BattleCalc.CalculateAttackResult(Battle, _hero, _hero.m_Pos, Learn(skill).xmlData!, false, targets), targets[0].m_Pos);
    }

    /// <summary>
    /// From (1, 5) the enemy on (2, 4) is only diagonal, so the hero's own cell is used. The cell
    /// (3, 4) is next to him but two steps away: 6 RAP pay for the walk and the blow, 3 do not, and
    /// the hero strikes from (2, 5).
    /// </summary>
    [Theory]
    [InlineData(6, 1, 5, 2, 5), InlineData(6, 3, 4, 3, 4), InlineData(3, 3, 4, 2, 5)]
    public void AnAttackComesFromWhereTheFigureStandsIfThatCanBePaid(int rap, int figureX, int figureY, int x, int y)
    {
        var enemy = Fighter(UnitType.Enemy, 2, 4);
        _hero.SetRAP(rap);
        Battle.m_MoveTmpPos = At(figureX, figureY);
        Assert.Equal(At(x, y), new CastPlanner(Battle, _hero, Learn(Strike)).PlanAttack(enemy.m_Pos)!.vTo);
    }

    [Fact]
    public void ASkillIsCastFromWhereItReachesSomebodyAndADashNeedsGround()
    {
        var (near, far) = (Fighter(UnitType.Enemy, 6, 5), Fighter(UnitType.Enemy, 5, 4));
        var paths = Battle.GetAllFindMovePath(_hero);
        var (path, _, targets) = Plan(Burst, At(5, 5))!;
        Assert.Equal((At(4, 5), 2), (path.vTo, targets.Intersect([near, far]).Count()));
        // Nobody stands near enough to (2, 8) to be hit, so there is no plan at all.
        Assert.Null(Plan(Burst, At(2, 8)));
        Assert.Equal([_hero], Plan(Heal, _hero.m_Pos)!.Targets);
        // Its figure has left the cell, and goes back to be healed there.
        Battle.m_MoveTmpPos = At(2, 6);
        Assert.Equal(_hero.m_Pos, Plan(Heal, _hero.m_Pos)!.Path.vTo);

        // Plan reads this same list, so the later calls can start only from the hero's cell or
        // from (3, 5).
        paths.RemoveAll(way => way.vTo != _hero.m_Pos && way.vTo != At(3, 5));
        Assert.NotNull(Plan(Dash, near.m_Pos));
        // This is the cell behind the enemy on (6, 5); once it is locked, the dash past him has
        // nowhere to end.
        Map.GetBattlePoint(At(7, 5))!.m_PointType = PointType.LOCK;
        Assert.Null(Plan(Dash, near.m_Pos));

        CastPlanner.Cast? Plan(uint skill, GridPos centre) => new CastPlanner(Battle, _hero, Learn(skill)).PlanCast(paths, centre, 0);
    }

    /// <summary>Enemies stand on (5, 5) and (4, 7), a friend right before the hero.</summary>
    [Theory]
    [InlineData(Ray, 5, 5, 2, 5, 3, 5)]
    [InlineData(Ray, 4, 5, 2, 5, 3, 5)]
    [InlineData(Ray, 3, 5, 2, 5, 3, 5)]
    [InlineData(Ray, 4, 7, 4, 6, 4, 7)]
    [InlineData(Dash, 4, 5, 2, 5, 5, 5)]
    public void AStraightSkillIsAimedByWhateverItGoesOver(uint skill, int x, int y, int fromX, int fromY, int aimX, int aimY)
    {
        Fighter(UnitType.Enemy, 5, 5);
        Fighter(UnitType.Enemy, 4, 7);
        Fighter(UnitType.Player, 3, 5);
        var planner = new CastPlanner(Battle, _hero, Learn(skill));
        var cast = planner.PlanCast(Battle.GetAllFindMovePath(_hero), At(x, y), 0)!;
        // The ray is aimed at the cell next to its start, even when a farther cell on the line is
        // hovered, while the dash is aimed at the enemy on (5, 5) though (4, 5) was hovered.
        Assert.Equal((At(fromX, fromY), At(aimX, aimY)), (cast.Path.vTo, cast.Aim));

        // Leaving only the path that stays put takes away the chance to walk into line with a
        // target.
        List<FindMoveData> stay = [.. Battle.GetAllFindMovePath(_hero).Where(path => path.vTo == _hero.m_Pos)];
        Assert.Null(planner.PlanCast(stay, At(2, 7), 0));
        Assert.Null(planner.PlanCast(stay, At(x, y), walked: -5));
        // The range shows no rock unless somebody hovers there, so nothing is aimed past one.
        Map.GetBattlePoint(cast.Aim)!.m_PointType = PointType.LOCK;
        // Whoever stands on the aimed cell is removed, so that the rock there is no longer covered
        // by a unit.
        Battle.GetAliveBattleUnitByPos(cast.Aim)!.UpdateHP(-9999, 1, false);
        Assert.Null(planner.PlanCast(stay, At(x, y), 0));
    }

    /// <summary>
    /// Strike is built as the basic attack type and the other skills as hero skills; each call
    /// makes a new instance.
    /// </summary>
    private BSkill Learn(uint id) => new(id == Strike ? BSKType.AtkSkill : BSKType.HeroSKill, id, 0, Battle.m_Settings);
}
