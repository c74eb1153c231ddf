/*
 * Runs actions and pointer input on a full stage, with the figures and timelines that the smaller
 * battle tests do without. Time advances only through Step, so tests start a routine or feed input
 * and then step frame by frame until the effect can be seen. Act plays one skill and returns the
 * state of the battle as text for comparison. Stroke turns a list of points into a press, a drag
 * and a release.
 */
using System.Numerics;
using Assets.Modules.Battle;
using BattleSpace;
using GameCore;
using GameCore.SkillGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Tools.Preview;

namespace Client.Tests.Battle.Controller;

/// <summary>On a stage of the content, with its figures and timelines.</summary>
public class ShownActionTests : StageTest
{
    [Fact]
    public void ASkillDoesTheSameWhetherItsTimelinesPlayOrAreCutOff()
    {
        // One skill stands for each combination of shape, target and first effect, which keeps the
        // number of battles down: every skill kept is played twice, on a new battle each time.
        var skills = new SampleBattle(100101).Battle.m_Settings.Skills.Where(skill => skill is { Skilltype: SkillType.ACTIVE, SkpicID: not 0 })
            .DistinctBy(skill => (skill.SpreadShape, skill.aTarget, skill.DmgThenBonus_effect1));
        Assert.All(skills, skill => Assert.Equal(Act(skill, cutOff: false), Act(skill, cutOff: true)));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void ADragSwallowsItsOwnClickButNotTheNext(bool endsWhereItBegan)
    {
        var battle = new SampleBattle(100101).Battle;
        // Without this the camera would follow the drags, and the screen positions worked out
        // below would no longer point at the same things.
        battle.OnDragbattleCell -= battle.MoveWorldCamera;
        battle.CameraToFocusCell(new GridPos(2, 2), 10);
        Step(20);
        var (cell, beside) = (battle.m_BCamera.ToScreen(battle.GetBattleCell(2, 2)!.Object.Position).AsVector2(), new Vector2(-500, -300));
        var heard = new List<string>();
        battle.OnClickbattleCell += clicked => heard.Add(clicked.Object.Name);
        battle.OnClickLowerBox += () => heard.Add("beside");
        // A drag that returns to its start ends on the very thing that was pressed, yet must not
        // count as a click. The plain click after each drag shows that nothing stays blocked.
        Stroke(beside, beside + new Vector2(60, 0), endsWhereItBegan ? beside : cell);
        Stroke(cell);
        Stroke(cell, cell + new Vector2(60, 0), endsWhereItBegan ? cell : beside);
        Stroke(beside);
        Assert.Equal(["Cell(2,2)", "beside"], heard);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void WhoeverComesLeavesAllTheirBarsAndTakesThePointerLikeTheCellsBehind(bool wantsBars)
    {
        SamplePlayer.SignIn();
        // Set before the stage is made, so that the bars of the first units and of the newcomers
        // follow the same wish.
        var options = GData.Instance.GetRequiredService<PlayerSetting>();
        (options.CommonSetting!.DetailSettingMode, options.DetailSetting!.SDPrintStatus) = (true, wantsBars);
        var board = new SampleBattle(100101).Deploy();
        var battle = board.Battle;
        battle.SetCtrlState(BattleBase.CtrlState.ChangeTurning);
        foreach (var unit in battle.AllUnitList)
            unit.ShowInfo();
        var spot = battle.AllCells.Last(cell => battle.m_BattleMap.CheckCellCanStayUnit(cell.m_Pos.x, cell.m_Pos.y)).m_Pos;
        // This newcomer arrives by the event routine, the one further down by a direct call. Both
        // ways must lead to a unit that can be clicked and dragged on.
        board.Run(battle.AddReinforce(new BattleEventPos { cEventType = BattleEventPos.EventType.Enemy_Reinforce, vPos = spot, pParam = ["", "30011080"] }));
        Assert.All(battle.AllAliveUnits, unit => Assert.Equal(wantsBars, unit.m_InfoObj!.Active));

        battle.AddEventEnemy(new BattleEventPos { vPos = spot }, 30005061);
        battle.SetCtrlState(BattleBase.CtrlState.None);
        var heard = new List<string>();
        battle.OnBattleUnitClickForPrepare += unit => heard.Add($"{unit.HeroId}");
        battle.OnDragbattleCell += _ => heard.Add("drag");
        // The last two in the list are the two newcomers.
        foreach (var guest in battle.GetEnemyBattleUnitList.TakeLast(2))
        {
            battle.CameraToFocusCell(guest.m_Pos, 4);
            Step(20);
            var body = battle.m_BCamera.ToScreen(guest.m_ClickBox!.Position).AsVector2();
            Stroke(body);
            Stroke(body, body + new Vector2(30, 0), body);
            InputFeed.MoveTo(body);
            InputFeed.Scroll(1);
            Step();
            // The view was set to 4 and one notch of the wheel takes off 1, although the pointer
            // is over a figure and not over a cell.
            Assert.Equal(3, battle.m_BCamera.Size);
        }
        // A drag may be reported on several frames, so repeated words are drawn together before
        // comparing. A click wrongly raised after a drag would still show as an extra word.
        Assert.Equal(["30011080", "drag", "30005061", "drag"], heard.Where((word, i) => i == 0 || heard[i - 1] != word));
    }

    [Fact]
    public void WhoHasActedStillMovesWhenItSupportsAFriend()
    {
        var battle = new SampleBattle(100101).Deploy(10, 10001).Battle;
        var (hero, enemy) = (battle.AllPlayerUnitList[0], battle.GetEnemyBattleUnitList[0]);
        // Without points the hero counts as done and is drawn at half brightness. The action must
        // animate it all the same and leave the dimming in place.
        hero.SetRAP(0);
        hero.CheckNoActionState(false);
        Step(5);
        var poses = new HashSet<string?>();
        battle.StartRoutine(battle.UnitSkillPos(hero, [enemy], null, hero.m_BHero!.GetSkill(BSKType.AtkSkill)!.xmlData!, BSKType.AtkSkill, battle.GetBattleCell(enemy.m_Pos), 0));
        // The name is gathered on each frame because the attack's animation may be over by the
        // end.
        for (var frame = 0; frame < 60; frame++, Step())
            poses.Add(hero.View!.CurrentAnimationName?[..1]);
        Assert.Contains("a", poses);
        Assert.Equal(0.5f, hero.GetColor().R);
    }

    /// <summary>
    /// A single point makes a click, more points a drag.
    /// </summary>
    private static void Stroke(params Vector2[] way)
    {
        InputFeed.MoveTo(way[0]);
        InputFeed.Press();
        // The last point is repeated so that a frame passes with the pointer there before the
        // release. For A and B the frames see A, A or its successor B, and then the release at B.
        foreach (var point in way.Append(way[^1]))
        {
            Step();
            InputFeed.MoveTo(point);
        }
        InputFeed.Release();
        Step();
    }

    /// <summary>
    /// Plays the skill once with hero and enemy side by side, and checks on the way that the action
    /// ends exactly once and leaves the figures on their cells.
    /// </summary>
    private static string Act(SkillSetting skill, bool cutOff)
    {
        var battle = new SampleBattle(100101).Deploy().Battle;
        var (hero, enemy) = (battle.GetPlayerBattleUnitList[0], battle.GetEnemyBattleUnitList[0]);
        // Looks for three free cells in a row: one for the hero, one for the enemy, and one behind
        // it as room for skills that move somebody.
        var spot = battle.AllCells.First(cell => Enumerable.Range(0, 3).All(x => IsFree(cell.m_Pos + new GridPos(x, 0)))).m_Pos;
        Put(hero, spot);
        Put(enemy, spot + new GridPos(1, 0));
        var target = skill.aTarget == SkillEffectTarget.Player ? hero : enemy;
        var ends = 0;
        battle.OnCtrlStateChange += () => ends++;
        battle.m_NowFocusUnit = hero;
        battle.StartRoutine(battle.UnitSkillPos(hero, [target], null, skill, BSKType.HeroSKill, battle.GetBattleCell(target.m_Pos), 0));
        // Gives up after 600 frames. The count of ends is then 0 and fails below, so a stuck
        // action can't hang the test.
        for (var frame = 0; frame < 600 && ends == 0; frame++)
        {
            if (cutOff)
                battle.Object.GetAllBelow<TimeLineEditor>().ForEach(show => show.Object.Destroy());
            Step();
        }
        Step(5);
        Assert.Equal(1, ends);
        // The cell in the battle's data and the place of the figure are separate, and a timeline
        // cut off midway could leave the figure between cells.
        Assert.All(battle.AllAliveUnits, unit => Assert.Equal(0, Vector3.Distance(PlaceOf(unit.m_Pos), unit.Object.LocalPosition), 0.001f));
        return battle.DescribeState();

        bool IsFree(GridPos pos) => battle.m_BattleMap.CheckCellCanStayUnit(pos.x, pos.y) && battle.HasUnitInPos(pos, out _) == UnitType.None;

        Vector3 PlaceOf(GridPos pos) => battle.GetBattleCell(pos)!.Object.LocalPosition + BattleUnit.UnitOffset;

        // Sets both the place of the figure and the cell in the data; with only one of them
        // changed, the check of places after the action would fail.
        void Put(BattleUnit unit, GridPos pos)
        {
            unit.CloseTwPMove(PlaceOf(pos));
            unit.SetPos(pos.x, pos.y, true);
        }
    }
}
