/*
 * Checks skills from the question whether they may be used to the state after the action has
 * ended. Ask gets a UseSkillData or null from SkillUseCtrl, and Finish plays it and waits for the
 * change of state that ends it. Listeners set up in the constructor record who acted, which steps
 * were saved and how often an action ended. Unless a test says otherwise, fighters have 4 action
 * points and 1005 HP, and a plain hit takes 100.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.BattleGameCore;
using Vyr.Engine;
using static BattleSpace.BattleBase;

namespace Client.Tests.Battle.Controller;

public class SkillUseTests : SkirmishTest
{
    private readonly BattleUnit _hero;
    private readonly List<BattleUnit> _casters = [];
    private readonly List<BattleChessStep> _steps = [];
    /// <summary>
    /// Counts changes of state and isn't reset, so Finish can be used only once in a test.
    /// </summary>
    private int _ends;

    public SkillUseTests()
    {
        // The hero is the focus unit from the start. The listeners are added after it is placed,
        // and the fields start fresh for each test, because xUnit makes a new instance for each.
        _hero = Battle.m_NowFocusUnit = Fighter(UnitType.Player, 5, 5);
        Battle.OnUnitSkillPos += (unit, _, _) => _casters.Add(unit);
        Battle.OnSaveChessStep += _steps.Add;
        Battle.OnCtrlStateChange += () => _ends++;
    }

    [Fact]
    public void LookingAtASkillCostsNothingAndPlayingItStartsItsCooldown()
    {
        var (enemy, slow) = (Fighter(UnitType.Enemy, 6, 5), Learn(Slow));
        Assert.NotNull(Ask(slow, enemy.m_Pos));
        Assert.Equal(0, slow.nCD);
        Use(slow, enemy.m_Pos);
        // Slow costs 1 of the 4 points. One hit of 100 leaves the enemy 905.
        Assert.Equal((3, 3, 905), (slow.nCD, _hero.m_BHero!.m_RAP, Hp(enemy)));
        Assert.Equal((MoveDirect.RIGHT, MoveDirect.LEFT), (_hero.aUnitMoveDirect, enemy.aUnitMoveDirect));
        Assert.Equal($"0-{_hero.m_UniqueId}-(5,5)->(6,5) - {Slow}", Assert.Single(_steps).ToString());
        // Refused for its cooldown, as 3 points would be enough. The attack after it is refused
        // for its price of 2.
        Assert.Null(Ask(slow, enemy.m_Pos));
        _hero.SetRAP(1);
        Assert.Null(Ask(Attack, enemy.m_Pos));
    }

    [Fact]
    public void SilenceLeavesTheAttackAndATauntLeavesOneTarget()
    {
        var (taunter, other, friend) = (Fighter(UnitType.Enemy, 6, 5), Fighter(UnitType.Enemy, 4, 5), Fighter(UnitType.Player, 5, 6));
        Assert.Null(Ask(Attack, friend.m_Pos));
        Assert.Equal([friend], Ask(Learn(Heal), friend.m_Pos)!.targetUnits);
        Give(_hero, Taunted, taunter);
        Assert.Null(Ask(Attack, other.m_Pos));
        // The taunt binds a skill with a single target, but an area may still take in others. The
        // targets come in the order of the cells given.
        Assert.Equal([other, taunter], Ask(Learn(Burst), At(5, 5), other.m_Pos, taunter.m_Pos)!.targetUnits);
        Give(_hero, Silenced);
        Assert.Null(Ask(Learn(Slow), taunter.m_Pos));
        Assert.NotNull(Ask(Attack, taunter.m_Pos));
        // The friend now stands right beside the other enemy, so distance is no reason to refuse
        // its support; the taunt is.
        friend.m_Pos = At(4, 6);
        Give(friend, Support);
        Give(friend, Taunted, taunter);
        Assert.False(Battle.MaySupport(friend, _hero, other));
        // A taunt ends with the one who gave it, for the supporter and for the hero alike.
        taunter.UpdateHP(-9999, 1, false);
        Assert.True(Battle.MaySupport(friend, _hero, other));
        Assert.NotNull(Ask(Attack, other.m_Pos));
    }

    /// <summary>
    /// Bloody costs 1 point and 100 HP, Frenzy all 4 points, and a tactics skill 2 of the team's
    /// points but none of the hero's.
    /// </summary>
    [Theory]
    [InlineData(Bloody, BSKType.HeroSKill, 3, 905, 2), InlineData(Frenzy, BSKType.HeroSKill, 0, 1005, 2), InlineData(Strike, BSKType.TacticsSkill, 4, 1005, 0)]
    public void EachKindPaysItsOwnWay(uint skill, BSKType kind, int rap, int hp, uint tactics)
    {
        Battle.m_TeamTactics = 2;
        var (used, hero) = (new BSkill(kind, skill, 0, Battle.m_Settings), _hero.m_BHero!);
        var price = ActionCost.Of(hero, used, hero.m_RAP);
        // The price worked out beforehand must match what the action really takes, which is
        // compared with the same numbers after it.
        Assert.Equal((rap, hp, tactics), (hero.m_RAP - price.Rap, Hp(_hero) - price.Hp, Battle.m_TeamTactics - price.Tactics));
        Use(used, Fighter(UnitType.Enemy, 6, 5).m_Pos);
        Assert.Equal((rap, hp, tactics), (_hero.m_BHero!.m_RAP, Hp(_hero), Battle.m_TeamTactics));
        // Only Bloody can be paid again: 3 points are left, while Frenzy has used up the hero's
        // and the tactics skill the team's.
        Assert.Equal(skill == Bloody, _hero.HasSkillRAP(used, 0, Battle.m_TeamTactics));
    }

    [Fact]
    public void FriendsSupportInTurnAndThenTheDefenderCountersAllForFree()
    {
        var enemy = Fighter(UnitType.Enemy, 6, 5, rap: 0);
        // In order: one who will be frozen, one who can help, one too far away, and one without
        // points, who helps nevertheless.
        BattleUnit[] friends = [Fighter(UnitType.Player, 6, 4), Fighter(UnitType.Player, 6, 6), Fighter(UnitType.Player, 1, 1), Fighter(UnitType.Player, 7, 5, rap: 0)];
        foreach (var unit in friends.Append(_hero))
            Give(unit, Support);
        Give(friends[0], Frozen);
        Give(enemy, Counter);
        Use(Attack, enemy.m_Pos);
        Assert.Equal([_hero, friends[1], friends[3], enemy], _casters);
        // Three hits take the enemy from 1005 to 705, and its one counter takes the hero to 905.
        // The supporter keeps its 4 points.
        Assert.Equal((705, 905, 4), (Hp(enemy), Hp(_hero), friends[1].m_BHero!.m_RAP));
        // Four critical hits, five who can support, one counter.
        Assert.Equal(10, Draws());
    }

    [Fact]
    public void AnAreaDrawsNoAnswerAndCapturesInTheOrderOfItsTargets()
    {
        // With 50 HP the first and the last fall to one hit, while the middle one survives and
        // could counter if an area allowed it.
        var (first, tough, second) = (Fighter(UnitType.Enemy, 6, 5, 50, monster: 1), Fighter(UnitType.Enemy, 5, 6), Fighter(UnitType.Enemy, 7, 5, 50));
        Give(tough, Counter);
        var tries = new List<int>();
        Battle.onAddCaptured += (_, chance) => tries.Add(chance);
        Use(Learn(Burst), first.m_Pos, first.m_Pos, tough.m_Pos, second.m_Pos);
        Assert.Equal([_hero], _casters);
        // One try for two fallen enemies: the second has no monster number and is not tried.
        Assert.Equal([1000], tries);
        Assert.Equal((true, false), (first.Captured, second.Captured));
        Assert.All([first, second], fallen => Assert.Equal((false, _hero.m_UniqueId), (fallen.Object.Active, fallen.KilledGuid)));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void GuardsTakeEveryBlowOfTheActionAndGoHome(bool guardCameFirst)
    {
        // Both cases put the ward on (6, 5) and the guard on (7, 5). Only the order in which they
        // join the battle differs, and it must not matter.
        var (a, b) = (Fighter(UnitType.Enemy, guardCameFirst ? 7 : 6, 5), Fighter(UnitType.Enemy, guardCameFirst ? 6 : 7, 5));
        var (guard, ward) = guardCameFirst ? (a, b) : (b, a);
        var (late, friend) = (Fighter(UnitType.Enemy, 6, 4), Fighter(UnitType.Player, 6, 6));
        Give(guard, Guarding);
        Give(late, Guarding);
        Give(guard, Counter);
        Give(friend, Support);
        Assert.Equal(guard, Ask(Attack, ward.m_Pos)!.guardUnit);
        Assert.Null(Ask(Learn(Burst), ward.m_Pos)!.guardUnit);
        Use(Attack, ward.m_Pos);
        Assert.Equal([_hero, friend, guard], _casters);
        // The hero's and the friend's hits together take 200 from the two guards' 2010. The sum
        // leaves open how the hits are shared, but the ward must lose nothing.
        Assert.Equal((1005, 1810, 905), (Hp(ward), Hp(guard) + Hp(late), Hp(_hero)));
        Assert.Equal((At(6, 5), At(7, 5), At(6, 4)), (ward.m_Pos, guard.m_Pos, late.m_Pos));
    }

    /// <summary>It silences whom it strikes, and would end on the cell that the guard has left.</summary>
    [Fact]
    public void WhoStepsIntoADashGetsAllOfItAndFindsItsCellFree()
    {
        var (ward, guard) = (Fighter(UnitType.Enemy, 7, 5), Fighter(UnitType.Enemy, 8, 5));
        Give(guard, Guarding);
        Use(Learn(Dash), ward.m_Pos);
        // Behind the ward lies (8, 5), the guard's own cell. The guard gets it back, and the hero
        // stays on (5, 5).
        Assert.Equal((At(5, 5), At(8, 5)), (_hero.m_Pos, guard.m_Pos));
        Assert.Equal((false, true), (ward.CannotSkill, guard.CannotSkill));
    }

    /// <summary>
    /// The hero lands one cell beyond the target, seen from (5, 5). In the last case that is the
    /// locked (2, 5), so it stays where it was.
    /// </summary>
    [Theory]
    [InlineData(7, 5, 8, 5), InlineData(5, 7, 5, 8), InlineData(5, 3, 5, 2), InlineData(3, 5, 5, 5)]
    public void ADashEndsBehindItsTargetIfThereIsRoom(int x, int y, int endX, int endY)
    {
        Map.GetBattlePoint(2, 5)!.m_PointType = PointType.LOCK;
        Use(Learn(Dash), Fighter(UnitType.Enemy, x, y).m_Pos);
        Assert.Equal((At(endX, endY), At(endX, endY)), (_hero.m_Pos, _hero.InitialPos));
    }

    [Fact]
    public void WhoIsPushedAwayStaysThereAndCannotCounter()
    {
        var enemy = Fighter(UnitType.Enemy, 6, 5);
        Give(enemy, Counter);
        Use(Learn(Push), enemy.m_Pos);
        // Two cells of push put the enemy 3 away from the hero, who keeps all HP because no
        // counter comes.
        Assert.Equal((At(8, 5), 1005), (enemy.m_Pos, Hp(_hero)));
    }

    [Fact]
    public void AShowChangesNothingAndTheNextActionIsPaidFor()
    {
        var enemy = Fighter(UnitType.Enemy, 6, 5);
        var shown = 0;
        // The show is run with and without a listener. One defender is reported, and no hit, end
        // of action or playing timeline may remain.
        Play(Battle.UnitSkillPosOnlyTimeLine(_hero, [enemy], "none", 500, Battle, null, show => shown += show.Defenders.Count, false, null));
        Play(Battle.UnitSkillPosOnlyTimeLine(_hero, [enemy], "none", 500, Battle, null, null, false, null));
        Step(30);
        Assert.Equal((1, 0, 1005), (shown, _ends, Hp(enemy)));
        Assert.Null(Battle.nowPlayingTL);
        Use(Attack, enemy.m_Pos);
        // The attack costs its usual 2 points, so the show has left nothing behind that would make
        // the next action free.
        Assert.Equal((2, 1), (_hero.m_BHero!.m_RAP, Draws()));
    }

    [Fact]
    public void ListenersThatThrowChangeNothing()
    {
        var enemy = Fighter(UnitType.Enemy, 6, 5, 50, monster: 1);
        Battle.OnUnitSkillPos += (_, _, _) => throw new InvalidOperationException("oops");
        Battle.onAddCaptured += (_, _) => throw new InvalidOperationException("oops");
        Battle.OnUpdateBattleWndInfo += () => throw new InvalidOperationException("oops");
        Use(Attack, enemy.m_Pos);
        // One error for each of the three listeners. RemoveAll counts them and also takes these
        // expected errors out of the list.
        Assert.Equal(3, Errors.RemoveAll(error => error.Contains("oops")));
        Assert.True(enemy.Captured && !enemy.Object.Active && !_hero.IsStandBy);
    }

    [Fact]
    public void AnActionThatFailsStillEnds()
    {
        var use = Ask(Attack, Fighter(UnitType.Enemy, 6, 5).m_Pos)!;
        // The skill is taken away after the check has passed, so the failure happens while the
        // action plays. Finish still demands exactly one end and cleared modes.
        use.useSkill = null;
        Finish(use);
        Assert.True(_hero.IsStandBy);
        Errors.Clear();
    }

    [Fact]
    public void TheComboCounterComesWithTheSecondHitAndFadesOnce()
    {
        var counter = (Battle.m_ComboHitObj = new SceneObject("combo").Add<ComboHitAnim>()).Object;
        Battle.ShowComboHit(0);
        // The first hit leaves the counter where it is; only a later one brings it in.
        Assert.Equal(0, counter.LocalPosition.X);
        Battle.ShowComboHit(3);
        Assert.Equal((4, 440), (Battle.nCombos, counter.LocalPosition.X));
        Battle.CloseCombo();
        Step(14);
        // The second call comes while the first is still closing and must not begin the wait
        // again. The counter is fully visible after 14 steps, so a new wait could not be over in
        // the next 12.
        Battle.CloseCombo();
        Assert.Equal(1, counter.Get<CanvasGroup>()!.Alpha);
        Step(12);
        Assert.Equal((0, false, 1540, 0), (Battle.nCombos, Battle.bIsCloseing, counter.LocalPosition.X, counter.Get<CanvasGroup>()!.Alpha));
    }

    private BSkill Attack => _hero.m_BHero!.GetSkill(BSKType.AtkSkill)!;

    private static int Hp(BattleUnit unit) => unit.m_BHero!.m_HP;

    /// <summary>
    /// The hero must own the skill before it is used. The same object is returned, so a test can
    /// read its cooldown afterwards.
    /// </summary>
    private BSkill Learn(uint id)
    {
        var skill = new BSkill(BSKType.HeroSKill, id, 0, Battle.m_Settings);
        _hero.m_BHero!.UpdateSkill(skill, true);
        return skill;
    }

    /// <summary>
    /// Null means that the skill may not be used like this. Without area cells, null is passed on
    /// rather than an empty array.
    /// </summary>
    private UseSkillData? Ask(BSkill skill, GridPos aim, params GridPos[] area) =>
        Battle.SkillUseCtrl(_hero, Battle.GetBattleCell(aim)!, skill, area.Length == 0 ? null : area);

    /// <summary>
    /// Only for uses that are allowed; tests of a refusal call Ask.
    /// </summary>
    private void Use(BSkill skill, GridPos aim, params GridPos[] area) => Finish(Ask(skill, aim, area)!);

    private void Finish(UseSkillData use)
    {
        Battle.SkillTimeLinePlay(use, 0.33f);
        StepUntilDone(Wait.Until(() => _ends > 0));
        // Goes on well past the end, so that a second end or a late timeline would be noticed by
        // the checks below.
        Step(120);
        Assert.Equal((1, CtrlState.SkillTimeLineEnd), (_ends, Battle.ctrlState));
        Assert.False(Battle.m_IsCounterMode || Battle.m_IsSupportMode || Battle.m_IsGuardMode);
        Assert.Empty(Battle.Object.GetAllBelow<TimeLineEditor>(true));
    }
}
