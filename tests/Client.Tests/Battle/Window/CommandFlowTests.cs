/*
 * Plays the first stage through the battle window with taps and button presses, and checks the
 * board, the command log, the points paid and what the window shows. The constructor enters the
 * stage, launches the heroes and chooses one, so a test starts in the player's first turn. A test
 * then arranges the board, mostly with SetRAP and Bring, gives its commands, and waits with Settle
 * or AwaitHand before it reads the outcome. Much turns on walks that are shown but not confirmed:
 * a following command takes them along, or they are undone without a price.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Assets.Modules.Battle;
using Assets.Modules.Maps;
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using MapSpace;
using Vyr.Engine;
using Vyr.Ui;
using static BattleSpace.BattleBase;
using static Client.Tests.Battle.Window.Hand;

namespace Client.Tests.Battle.Window;

public sealed class CommandFlowTests : BattleFlowTest
{
    private readonly BattleUnit _hero;

    /// <summary>
    /// xUnit runs this before each case, so no case sees the board, points or log of another.
    /// Entering has to come before launching, and the hero can be chosen only once its turn has
    /// begun.
    /// </summary>
    public CommandFlowTests()
    {
        Enter();
        Launch();
        Choose(_hero = Board.AllPlayerControlUnit.First(unit => unit.HeroId == 10001));
    }

    /// <summary>
    /// The log's attacks and skills, without walks or rests. It is read anew at each use, so the
    /// same expression can be checked before and after a command.
    /// </summary>
    private static IEnumerable<BattleStep> Commands => Board.Manager.StepCollection.Where(step => step.Command is BattleCommand.Atk or BattleCommand.Skill);

    /// <summary>All that the rules know, with the draws from their streams, but for where units look.</summary>
    private static string State => Regex.Replace(Board.DescribeState(), " (UP|DOWN|LEFT|RIGHT) ", " ");

    [Fact]
    public void AStageIsWonByHandAndEveryPlainHitIsAsForeseen()
    {
        var (attacks, checkedHits) = (0, 0);
        // This talent depends on who stands beside its owner, so the forecast is right only if it
        // reckons with the cell from which the hit will be made.
        foreach (var unit in Board.AllPlayerControlUnit)
            unit.m_BHero!.UpdateSkill(ShoulderToShoulder(), true);
        FightToTheEnd(enemy =>
        {
            // Forecast and log length must be read while the question is still open, because the
            // confirmation changes both the enemy's HP and the log.
            var (foreseen, steps) = (Player.Read<BattleWnd>("PreviewRightObj/AfterHP"), Board.Manager.StepCollection.Count);
            // A hasty second click must not give another command, which is why the log may grow by
            // just one step.
            Player.PressTwice<BattleWnd>("BottomTipAlertOK");
            var hit = Player.Await<TimeLineEditor>(show => show.Defenders.Any()).Defenders.First();
            Assert.Equal((steps + 1, enemy), (Board.Manager.StepCollection.Count, hit.Control));
            Player.WaitFor(() => Board.ctrlState != CtrlState.Skilling);
            attacks++;
            // A critical hit may differ from the forecast, so it counts as an attack but is not
            // compared.
            if (hit.IsCrit)
                return;
            Assert.Equal(foreseen, $"{enemy.m_BHero!.m_HP}");
            checkedHits++;
        });

        // At least two plain hits must have been compared; otherwise a run of critical hits would
        // pass without testing any forecast.
        Assert.InRange(checkedHits, 2, attacks);
        Assert.Empty(Enemies);
        Player.Await<BattleResult>();
        SkipToTheSpoils();
        Assert.NotEmpty(Player.All<DropObj>());
        Player.Press<BattleResult>("DropOkBtn");
        AwaitHub();
        Assert.True(Get<MapManager>().StageIsPass(FirstStage));
    }

    [Fact]
    public void ALastRoundThatIsLetPassIsADefeat()
    {
        // Jumping to the last round makes the next end of turn run out of time, without playing
        // the rounds before.
        Board.m_nRound = (int)Wnd.m_StageSetting.RoundLimit;
        Player.Press<BattleWnd>("TurnEndButton");
        Player.Press<AlertYesNo>("OKClickBtn");
        Assert.StartsWith("Lost on time", Player.Read<GameOver>("Tip"));
        Player.Press<GameOver>("ConfirmBtn");
        AwaitHub();
        Assert.False(Get<MapManager>().StageIsPass(FirstStage));
    }

    [Fact]
    public void TheMenuLeadsToARetreat()
    {
        Press("MenuButton");
        Player.Press<BattleSettingWnd>("ReturnLoseButton");
        Player.Press<AlertYesNo>("OKClickBtn");
        AwaitHub();
        Assert.False(Get<MapManager>().StageIsPass(FirstStage));
    }

    [Fact]
    public void EveryStepCanBeTakenBackAndNothingIsDrawnOrPaid()
    {
        var enemy = Enemies.First();
        _hero.m_BHero!.UpdateSkill(ShoulderToShoulder(), true);
        _hero.SetRAP(8);
        Bring(enemy, _hero, 3);
        // Taken before the first tap, these are what must be found again at the end. State
        // includes the random draws, so even a forecast that used up a draw would be noticed.
        var (before, home, zoom) = (State, _hero.Object.LocalPosition, Board.m_BCamera.Size);

        Tap(NearCells());
        Assert.True(Sees("CmdEndMoveBtn"));
        // Eight points are shown and two of them blink as the price of the walk. With the attack
        // added, six blink below.
        Assert.Equal((8, 2), Crystals("BottomRAPCrystal"));
        Tap(enemy);
        // The tap on the enemy may move the hero to another cell to strike from. From here on this
        // place is the one to return to, and no longer the cell of the first walk.
        var (from, place) = (Wnd.m_focusPos, _hero.Object.LocalPosition);
        Assert.Equal((CtrlState.ATKCheck, 1f, (8, 6)), (Board.ctrlState, SkillAreas.VerticalDistance(from, enemy.m_Pos), Crystals("BottomTipRAPArea")));
        // The board below leaves the second click out.
        Player.PressTwice<BattleWnd>("BottomTipAlertBack");
        Settle();
        Assert.Equal((CtrlState.ViewMove, place, zoom), (Board.ctrlState, _hero.Object.LocalPosition, Board.m_BCamera.Size));
        Assert.True(Sees("CmdEndMoveBtn") && !Sees("PreviewInfoObj"));

        Press("SkillBtn2/Btn");
        Assert.Equal(CtrlState.ViewSkill, Board.ctrlState);
        Assert.Contains(" Lv.1", Player.Read<BattleWnd>("BottomBattleSkillInfoObj/SkillName"));
        Tap(enemy);
        Assert.Equal((CtrlState.SpreadCheck, from), (Board.ctrlState, Wnd.m_focusPos));
        // A click on a cell two away from the hero's place drops the question and the skill
        // together, but keeps the walk.
        Tap(Board.AllCells.Where(cell => SkillAreas.VerticalDistance(cell.m_Pos, from) == 2));
        Assert.Equal((CtrlState.ViewMove, null), (Board.ctrlState, Wnd.m_NowSkill));

        Press("SkillBtn2/Btn");
        Player.Press(Board.AllCells.First(cell => !cell.IsSkill && Player.CanPress(cell.Object)).Object);
        // A click on a cell outside the skill's range changes nothing and brings no tip. Only the
        // skill's own button, pressed again below, puts the skill away.
        Assert.Equal((CtrlState.ViewSkill, false), (Board.ctrlState, Player.Sees<SimpleTipObj>()));
        Press("SkillBtn2/Btn");
        Assert.Equal((CtrlState.ViewMove, place), (Board.ctrlState, _hero.Object.LocalPosition));
        Assert.DoesNotContain(Board.AllCells, cell => cell.IsSkill);
        // So does a click beside the board, or on a skill that isn't ready.
        foreach (var close in (Action[])[() => Board.OnClickDelegate(null!), () => Press("SkillBtn1/Btn")])
        {
            Press("SkillBtn2/Btn");
            close();
            Settle();
            Assert.Equal((CtrlState.ViewMove, place), (Board.ctrlState, _hero.Object.LocalPosition));
        }
        Tap(NearCells());
        // Null stands for a click that hits no cell. With no skill open it drops the choice of
        // hero as well, and the unconfirmed walk is undone.
        Board.OnClickDelegate(null!);
        Settle();
        Assert.Equal((CtrlState.None, null, home), (Board.ctrlState, Board.m_NowFocusUnit, _hero.Object.LocalPosition));
        Assert.Equal(before, State);
        Assert.False(Sees("CmdSkillBtnArea") || Board.AllCells.Any(cell => cell.IsMove));
        Assert.Empty(Commands);
    }

    [Fact]
    public void AnEnemyOutOfReachIsOnlyShownAndTheChosenOneIsAlwaysMarked()
    {
        // The enemy must be out of attack range, or the tap would ask about an attack, and it must
        // not be covered by something else on the screen.
        var enemy = Enemies.First(enemy => !Board.GetBattleCell(enemy.m_Pos)!.IsAtk && Player.CanPress(enemy.m_ClickBox!));
        Tap(enemy);
        Assert.Equal((enemy, false, false), (Chosen, Player.Sees<SimpleTipObj>(), Sees("BottomInfoNote")));
        Assert.Equal([enemy.m_Pos], Marked());
        // The first tap chooses, and only a second one offers a rest.
        Tap(_hero);
        Assert.Equal((_hero, false), (Chosen, Sees("CmdStop")));
        Tap(_hero);
        Assert.True(Sees("CmdStop"));
        Assert.Equal([_hero.m_Pos], Marked());
        // The expected list is evaluated first, so the tap happens before Marked looks at the
        // board. With the arguments swapped, the old mark would be read.
        Assert.Equal([Tap(NearCells())], Marked());

        static GridPos[] Marked() => [.. Board.AllCells.Where(cell => cell.IsFocusedWhite).Select(cell => cell.m_Pos)];
    }

    [Fact]
    public void AForecastInATallWindowShowsBothSides()
    {
        Screen.Resize(720, 1280);
        var enemy = Enemies.First();
        Bring(enemy, _hero, 1);
        Tap(enemy);
        Assert.Equal(CtrlState.ATKCheck, Board.ctrlState);
        Player.Pass(1);
        // Viewport positions run from 0 to 1 across the window, so both units must stand clear of
        // its left and right edges.
        Assert.All([_hero, enemy], unit => Assert.InRange(Board.m_BCamera.ToViewport(unit.Object.Position).X, 0.2f, 0.8f));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void ASkillWalksPaysRestsAndIsLoggedFromTheOldCell(bool withForecast)
    {
        // Cell and target are kept now because the hero leaves its cell before it strikes, while
        // the log must name the cell where the command began.
        var (enemy, from) = (Enemies.First(), _hero.m_Pos);
        Wnd.BattlePredictionAlert = withForecast;
        _hero.SetRAP(8);
        Bring(enemy, _hero, 3);
        var aim = enemy.m_Pos;
        Press("SkillBtn2/Btn");
        var skill = Wnd.m_NowSkill!;
        Tap(enemy);
        if (withForecast)
            Player.Press<BattleWnd>("BottomTipAlertOK");
        else
            Assert.True(Sees("ClickInputLock") && !Sees("PreviewInfoObj"));
        AwaitHand();

        var step = Assert.Single(Commands);
        Assert.Equal((BattleCommand.Skill, (int)skill.uXID, from, aim), (step.Command, step.CommandValue, new GridPos(step.From.x, step.From.y), new GridPos(step.To.x, step.To.y)));
        // Of 8 points the walk to the enemy takes 2 and the skill its own cost. The hero ends
        // beside the target and stays chosen.
        Assert.Equal((8 - 2 - skill.nCost, 1f, _hero), (_hero.m_BHero!.m_RAP, SkillAreas.VerticalDistance(_hero.m_Pos, aim), Chosen));
        Assert.Equal($"{skill.CDTime} turns", Player.Read<BattleWnd>("SkillBtn2/CDText"));
        // Resting is offered to who asks for it, not to who clicks on.
        Assert.False(Sees("CmdStop"));
        // The skill is cooling down, so the press shows its description but does not open it for
        // aiming.
        Press("SkillBtn2/Btn");
        Assert.True(Board.ctrlState == CtrlState.ViewMove && Sees("BottomBattleSkillInfoObj"));
    }

    /// <summary>
    /// The first three commands are aimed at an enemy from the new cell, so the walk belongs to
    /// them. The last two go to a friend and work from the old cell, so the walk is dropped and
    /// costs nothing.
    /// </summary>
    [Theory]
    [InlineData("attack", true)]
    [InlineData("skill", true)]
    [InlineData("special", true)]
    [InlineData("special for all", false)]
    [InlineData("tactic", false)]
    public void AWalkThatWasNotConfirmedIsPaidAsShownOrNotDone(string command, bool takesWalkAlong)
    {
        var (enemy, home) = (Enemies.First(), _hero.m_Pos);
        if (command == "special for all")
            _hero.m_BHero!.UpdateSkill(new BSkill(BSKType.SPSKill, 1000231, 1, Board.m_Settings), true);
        _hero.SetRAP(8);
        _hero.UpdateAoyiPower(100);
        // A full gauge and a full tactics pool make sure that no row fails for lack of means, and
        // that the price in action points is the only one compared.
        Board.m_TeamTactics = Board.m_TacticsLimit;
        Bring(enemy, _hero, 3);
        Tap(NearCells().Where(cell => SkillAreas.VerticalDistance(cell.m_Pos, enemy.m_Pos) == 1));
        if (command != "attack")
            Press(command switch { "skill" => "SkillBtn2/Btn", "tactic" => "TacticsBtn", _ => "SkillBtn1/Btn" });
        Tap(takesWalkAlong ? enemy : Board.AllPlayerControlUnit.First(friend => friend.m_BHero!.Element == HeroElement.Air));

        // What helps a friend knows neither luck nor elements.
        Assert.Equal((takesWalkAlong, false), (Sees("PreviewLeftObj/CritArea"), Sees("PreviewLeftObj/CompareUp")));
        // The blinking crystals are the promised price; a hidden row means that nothing will be
        // asked. Both values are read before the confirmation, since the last check holds the
        // hero's cell and points against them.
        var (from, price) = (Wnd.m_focusPos, Sees("BottomTipRAPArea") ? Crystals("BottomTipRAPArea").Blinking : 0);
        Assert.Equal((takesWalkAlong, takesWalkAlong), (from != home, price > 0));
        Player.PressTwice<BattleWnd>("BottomTipAlertOK");
        AwaitHand();
        Assert.Equal((from, 8 - price), (_hero.m_Pos, _hero.m_BHero!.m_RAP));
    }

    /// <summary>Its skill heals friends around the cell that it is cast on.</summary>
    [Fact]
    public void WhoWalksFirstIsNoLongerOnTheCellThatItHasLeft()
    {
        // The flag starts as true and is overwritten when the skill is cast, so the test also
        // fails if that event never comes.
        var (friend, heal, hasTalent) = (Board.AllPlayerControlUnit.First(unit => unit != _hero), new BSkill(BSKType.HeroSKill, 1000221, 2, Board.m_Settings), true);
        _hero.m_BHero!.UpdateSkill(ShoulderToShoulder(), true);
        _hero.m_BHero.UpdateSkill(heal, true);
        // The wound makes a wrong heal visible. If the hero still counted as standing beside its
        // friend, it would be healed too and end above the maximum less 100.
        _hero.UpdateHPImmediately(-100, 1);
        _hero.SetRAP(8);
        Bring(friend, _hero, 1);
        // Buff 401 is looked up at the moment of casting, because what matters is whether the
        // talent still counts the friend whom the hero has just left.
        Board.OnUnitSkillPos += (_, _, _) => hasTalent = _hero.m_BHero.GetAliveBuffS().Any(buff => buff.XID == 401);
        Tap(NearCells().Where(cell => SkillAreas.VerticalDistance(cell.m_Pos, friend.m_Pos) == 3));
        Press($"SkillBtn{Wnd.m_NowSelectBSkillList.IndexOf(heal) + 1}/Btn");
        Tap(friend);
        Player.Press<BattleWnd>("BottomTipAlertOK");
        AwaitHand();
        Assert.Equal((3f, false, _hero.m_BHero.TotalHPMax - 100), (SkillAreas.VerticalDistance(_hero.m_Pos, friend.m_Pos), hasTalent, _hero.m_BHero.m_HP));
    }

    [Theory]
    [InlineData("attack"), InlineData("SkillBtn1/Btn"), InlineData("SkillBtn2/Btn")]
    public void AQuestionThatIsTakenBackLeavesFigurePointsLampsAndCellsAsAfterTheWalk(string command)
    {
        var enemy = Enemies.First();
        _hero.SetRAP(8);
        _hero.UpdateAoyiPower(100);
        Bring(enemy, _hero, 3);
        Tap(NearCells().Where(cell => SkillAreas.VerticalDistance(cell.m_Pos, enemy.m_Pos) == 1));
        // The picture is taken after the walk and before the question, so taking the question back
        // must return to the walk and not to the turn's beginning.
        var before = Looks();
        if (command != "attack")
            Press(command);
        Tap(enemy);
        var view = View();
        // The player tries to zoom and to drag while the question is open. The comparison below
        // tells whether the view moved.
        InputFeed.Scroll(2);
        Player.Drag(Spot.At(0, 250), new Vector2(150, 0));
        Player.Pass(0.5f);
        // Only an attack's question holds the view; none loses the player's own zoom.
        Assert.Equal(command == "attack", view == View());
        Press("BottomTipAlertBack");
        Assert.Equal(before, Looks());

        static (Vector3, float) View() => (Board.m_BCameraObj.LocalPosition, Board.m_BCamera.Size);

        // Gathers zoom, figure, points, skill masks and cell marks into one text, so a difference
        // can be read from the failure. The camera's place is left out, because a skill's question
        // allows dragging.
        string Looks() => string.Join(' ', [
            $"{Board.m_BCamera.Size} {_hero.Object.LocalPosition} {Crystals("BottomRAPCrystal")} {Sees("CmdEndMoveBtn")}",
            .. Enumerable.Range(1, 3).Select(place => $"{Sees($"SkillBtn{place}/Mask")}"),
            .. Board.AllCells.Select(cell => $"{cell.m_Pos} {cell.IsMove} {cell.IsMoveFar} {cell.IsAtk} {cell.IsDanger} {cell.IsEnemyDanger}")]);
    }

    [Theory]
    [InlineData("rest"), InlineData("another"), InlineData("auto")]
    public void AWalkThatWasNotConfirmedIsForgottenByWhatNeedsNone(string next)
    {
        var home = (_hero.m_Pos, _hero.Object.LocalPosition);
        _hero.SetRAP(8);
        Choose(_hero);
        Tap(NearCells());
        // Proves that the figure really has walked; otherwise finding it at home later would mean
        // nothing.
        Assert.NotEqual(home.LocalPosition, _hero.Object.LocalPosition);
        var (place, rap) = (default((GridPos, Vector3)), 0);
        // Only the first call is kept, because place is no longer default afterwards. With auto
        // on, the AI goes on to act, and a later look would find the hero moved by its own command
        // and not by the forgotten walk.
        Board.OnSetBattleWndInfoUnit += _ => (place, rap) = place == default ? ((_hero.m_Pos, _hero.Object.LocalPosition), _hero.m_BHero!.m_RAP) : (place, rap);
        if (next == "auto")
            Player.Press<BattleWnd>("AutoButton");
        else
            Tap(next == "rest" ? _hero : Board.AllPlayerControlUnit.First(unit => unit != _hero));
        // It would stand where the walk was confirmed, and takes the whole turn.
        Assert.False(Sees("CmdStop"));
        if (next == "auto")
            Player.WaitFor(() => place != default);
        else
            (place, rap) = ((_hero.m_Pos, _hero.Object.LocalPosition), _hero.m_BHero!.m_RAP);
        // Cell, figure and all eight points must be as before the walk.
        Assert.Equal((home, 8), (place, rap));
    }

    [Fact]
    public void ADashShowsItsRailToWhereTheHeroWillStand()
    {
        var enemy = Enemies.First();
        _hero.m_BHero!.UpdateSkill(new BSkill(BSKType.HeroSKill, 1000711, 2, Board.m_Settings), true);
        _hero.SetRAP(8);
        // The target has to stand exactly two cells away along one axis, so that the dash has a
        // straight rail with a cell between its ends.
        Bring(enemy, _hero, 2, pos => pos == _hero.m_Pos + new GridPos(2, 0) || pos == _hero.m_Pos + new GridPos(0, 2));
        Press($"SkillBtn{Wnd.m_NowSelectBSkillList.FindIndex(skill => skill.uXID == 1000711) + 1}/Btn");
        Tap(enemy);
        // The rail exists only while the question is open, and the dash may change where units
        // stand, so all three are kept before confirming. The landing cell is read after the dash
        // and must be where the rail ended.
        var (rail, from, over) = (Rail(), Wnd.m_focusPos, enemy.m_Pos);
        Player.Press<BattleWnd>("BottomTipAlertOK");
        AwaitHand();

        Assert.Equal(("RailStart", "RailStraight", "RailEnd"), (rail[from], rail[over], rail[_hero.m_Pos]));
        Assert.Empty(Rail());

        // Maps each cell whose tail image is running to the name of its sprite; the other cells
        // are left out, so an empty result means no rail.
        static Dictionary<GridPos, string> Rail() => Board.AllCells.Select(cell => (cell.m_Pos, Tail: cell.Object.Find("CellTail")!.Get<Image>()!))
            .Where(piece => piece.Tail.IsRunning).ToDictionary(piece => piece.m_Pos, piece => piece.Tail.Sprite!.Name);
    }

    [Fact]
    public void ALineIsAimedByAClickOnWhomItHits()
    {
        var (near, far) = (Enemies.First(), Enemies.Last());
        _hero.m_BHero!.UpdateSkill(new BSkill(BSKType.SPSKill, 1000631, 1, Board.m_Settings), true);
        // One action point is left, and the full gauge pays for the special.
        _hero.SetRAP(1);
        _hero.UpdateAoyiPower(100);
        Bring(far, _hero, 6);
        Bring(near, _hero, 2, pos => pos.x == _hero.m_Pos.x || pos.y == _hero.m_Pos.y);
        var friend = Board.AllPlayerControlUnit.First(unit => unit != _hero);
        // The friend stands behind the near enemy, three cells from the hero. A click on it must
        // not aim the line, though the line may pass there, and it puts the skill away.
        Bring(friend, near, 1, pos => SkillAreas.VerticalDistance(pos, _hero.m_Pos) == 3);
        Press("SkillBtn1/Btn");
        Player.Press(friend.m_ClickBox!);
        Assert.Equal(CtrlState.None, Board.ctrlState);
        Settle();

        // Now the friend stands between hero and enemy. The enemy's cell is not marked for aiming,
        // yet a click on the enemy is accepted below, because the line reaches it. The far enemy,
        // six cells off, is beyond the line, and a click on it gives up the skill.
        Bring(friend, near, 1, pos => SkillAreas.VerticalDistance(pos, _hero.m_Pos) == 1);
        Press("SkillBtn1/Btn");
        Assert.False(Board.GetBattleCell(near.m_Pos)!.IsSkill);
        Player.Press(far.m_ClickBox!);
        Assert.Equal(CtrlState.None, Board.ctrlState);
        Settle();
        Press("SkillBtn1/Btn");
        Tap(near);
        Assert.Equal((CtrlState.SpreadCheck, _hero.m_Pos, true), (Board.ctrlState, Wnd.m_focusPos, Sees("PreviewInfoObj")));
        Player.PressTwice<BattleWnd>("BottomTipAlertOK");
        AwaitHand();
        Assert.True(near.m_BHero!.m_HP < near.m_BHero.TotalHPMax);
    }

    [Fact]
    public void ASpentHeroCanChooseItsSpecialAndPutItAwayAgain()
    {
        _hero.SetRAP(1);
        // Half a gauge must show as a half-filled mask and "50% full". With one point left,
        // neither walking nor the other skill is possible, so the press just shows the
        // description.
        _hero.UpdateAoyiPower(_hero.m_BHero!.m_MaxAoyi / 2);
        Bring(Enemies.First(), _hero, 1);
        Assert.Equal(0.5f, Spot.In<BattleWnd>("SkillBtn1/Mask").Target!.Get<Image>()!.FillAmount);
        Assert.False(Player.CanPress<BattleWnd>("SkillBtn2/Btn") || Board.AllCells.Any(cell => cell.IsMove));
        Press("SkillBtn1/Btn");
        Assert.Equal((CtrlState.None, "50% full"), (Board.ctrlState, Player.Read<BattleWnd>("BottomBattleSkillInfoObj/Cost")));

        _hero.UpdateAoyiPower(100);
        Choose(_hero);
        Press("SkillBtn1/Btn");
        // The second press puts the special away. As the hero cannot walk, the state falls back to
        // None and not to ViewMove.
        Press("SkillBtn1/Btn");
        Assert.Equal(CtrlState.None, Board.ctrlState);
        Press("SkillBtn1/Btn");
        Tap(Enemies.First());
        // The special is paid from the gauge, so the question must not show a price in action
        // points.
        Assert.True(Sees("BottomTipAlertOK") && !Sees("BottomTipRAPArea"));
    }

    [Fact]
    public void WaitingFillsTheTacticsAndThePanelsGoThroughBothSides()
    {
        Player.Press<BattleWnd>("TacticsBtn");
        Assert.StartsWith("Not enough tactics.", Player.Read<SimpleTipObj>("Val"));
        Settle();
        Assert.Equal("0% full", Player.Read<BattleWnd>("BottomBattleSkillInfoObj/Cost"));
        // The tip can still be read, but nobody has to wait for its end.
        Press("SkillBtn2/Btn");
        Assert.Equal(CtrlState.ViewSkill, Board.ctrlState);
        Press("SkillBtn2/Btn");
        Press("NextUnitBtn");
        Assert.True(Chosen != _hero && !Sees("CmdStop"));
        Assert.Equal(Chosen.m_BHero!.pName, Player.Read<BattleWnd>("BottomInfoName"));
        var resting = Chosen;
        Tap(resting);
        // After the rest the next hero is chosen at once, so a hasty second click could send that
        // one to rest too. The check below finds a single resting unit.
        Player.PressTwice<BattleWnd>("CmdStop");
        AwaitHand();
        Assert.Equal([resting], Board.AllPlayerControlUnit.Where(unit => unit.IsStandBy));
        Assert.True(Board.m_TeamTactics > 0 && Chosen != resting);
        var last = Chosen;
        // Two taps would offer a rest to a hero that can act; one that already rests is only
        // chosen.
        Tap(resting);
        Tap(resting);
        Assert.False(Sees("CmdStop"));

        // The arrow leads to the last one who can act, and then nowhere.
        foreach (var unit in Board.AllPlayerControlUnit.Where(unit => unit != last))
            unit.SetRAP(0);
        // From a resting unit the arrow has one hero left to go to. Once there it disappears, as
        // nobody else can act.
        Choose(resting);
        Press("NextUnitBtn");
        Assert.Equal((last, false), (Chosen, Sees("NextUnitBtn")));

        // With no hero chosen, a tap on an enemy shows what it threatens, and the arrow then goes
        // through the enemies instead.
        Board.OnClickDelegate(null!);
        Settle();
        Tap(Enemies.First());
        Assert.Contains(Board.AllCells, cell => cell.IsEnemyDanger);
        Press("NextUnitBtn");
        Assert.Equal(Enemies.Last(), Chosen);
        // One lost point makes current and full HP differ, so the panel's "current/full" text
        // cannot pass with the two mixed up.
        Chosen.UpdateHPImmediately(-1, 1);
        Press("BottomInfoClickRange1");
        Assert.Equal(Chosen.m_BHero!.pName, Player.Read<UnitInfoWnd>("Title"));
        Assert.Contains($"{Chosen.m_BHero.m_HP}/{Chosen.m_BHero.TotalHPMax}", Player.All<UnitAbleObj>().Select(row => Player.Read(row, "AbleValue")));
    }

    [Fact]
    public void ASpecialThatIsOnlyReadPutsTheChosenSkillAway()
    {
        Press("SkillBtn2/Btn");
        Assert.Equal(CtrlState.ViewSkill, Board.ctrlState);
        Press("SkillBtn1/Btn");
        // The special cannot be used yet, so its press shows the description alone. The skill
        // chosen before must be gone with its marked cells, or a tap would still aim it.
        Assert.Equal((CtrlState.ViewMove, null, true), (Board.ctrlState, Wnd.m_NowSkill, Sees("BottomBattleSkillInfoObj")));
        Assert.DoesNotContain(Board.AllCells, cell => cell.IsSkill);
    }

    [Fact]
    public void TheTurnEndsIfAutoIsSwitchedOffDuringTheLastWalk()
    {
        // Just this hero can still walk, and nobody can act after it. If auto goes off on the way,
        // neither the AI nor the player has anything left to command, so the turn must end by
        // itself.
        foreach (var unit in Board.AllPlayerControlUnit)
            unit.SetRAP(unit == _hero ? 2 : 0);
        Wnd.onClickAutoBtn();
        Player.WaitFor(() => Board.ctrlState == CtrlState.Moving);
        Wnd.onClickAutoBtn();
        Player.WaitFor(() => Board.m_NowTurn != TurnType.PLAYER);
        AwaitTurn(2);
    }

    [Fact]
    public void ATacticIsPaidFromThePoolAndWhatItGivesCanBeRead()
    {
        var (tactic, rap) = (_hero.m_BHero!.GetSkill(BSKType.TacticsSkill)!, _hero.m_BHero.m_RAP);
        // The pool holds one more than the price, so exactly 1 must remain while the hero's action
        // points stay untouched.
        Board.m_TeamTactics = (uint)tactic.nCost + 1;
        Choose(_hero);
        Press("TacticsBtn");
        Tap(_hero);
        Player.PressTwice<BattleWnd>("BottomTipAlertOK");
        AwaitHand();
        Assert.Equal((1u, rap, (int)tactic.uXID), (Board.m_TeamTactics, _hero.m_BHero.m_RAP, Assert.Single(Commands).CommandValue));

        Assert.All(Board.AllPlayerUnitList, unit => Assert.Contains("Courage", unit.m_BHero!.GetAliveBuffS().Select(buff => buff.XmlData!.Name)));
        Choose(_hero);
        Press("BottomInfoStatusBtn");
        Player.Await<StatusPage>();
        // The page's rows are read by name, to show that the buff reaches the player and not just
        // the unit's data.
        Assert.Contains("Courage", Player.All<BuffInfoObj>().Select(row => Spot.In(row, "Name").Target!.Get<Text>()!.Content));
    }

    [Theory]
    [InlineData("rest"), InlineData("walk"), InlineData("preview"), InlineData("move"), InlineData("attack"), InlineData("enemy")]
    public void AutoTakesOverAtAnyMomentWithOneHandAndGivesBack(string moment)
    {
        var enemy = Enemies.First();
        _hero.SetRAP(8);
        Bring(enemy, _hero, 3);
        var actors = new List<(BattleUnit Unit, CtrlState State)>();
        // Notes the board's state whenever a unit is brought into the window. If one comes while
        // another still moves or strikes, two commands have run at once.
        Board.OnSetBattleWndInfoUnit += unit => actors.Add((unit, Board.ctrlState));
        if (moment is "walk" or "move")
            Wnd.ClickFloor(NearCells().First());
        else if (moment is "preview" or "attack")
            Wnd.ClickFloor(Board.GetBattleCell(enemy.m_Pos)!);
        if (moment is "move" or "attack")
        {
            Settle();
            Player.Press<BattleWnd>(moment == "move" ? "CmdEndMoveBtn" : "BottomTipAlertOK");
        }
        else if (moment == "enemy")
        {
            Player.Press<BattleWnd>("TurnEndButton");
            Player.Press<AlertYesNo>("OKClickBtn");
            Player.WaitFor(() => Board is { m_NowTurn: TurnType.ENEMY, ctrlState: CtrlState.None });
        }

        for (var presses = 0; presses < 3; presses++)
            Wnd.onClickAutoBtn();
        // Waits until two different player units had their turn, which proves that auto kept
        // working past the interrupted one.
        Player.WaitFor(() => actors.Select(actor => actor.Unit).Distinct().Count(unit => unit.m_BHero!.bIsCanControl) >= 2);
        Player.Press<BattleWnd>("AutoButton");
        AwaitHand();
        Assert.DoesNotContain(actors, actor => actor.State is CtrlState.Moving or CtrlState.Skilling);
        Assert.False(Board.m_IsAutoMode || Sees("AutoButtonSelect") || Sees("PreviewInfoObj"));
        // A broken-off walk could leave a figure between cells, so each living unit must stand
        // within 0.01 of its cell's place.
        Assert.All(Board.AllAliveUnits, unit => Assert.True(Vector3.Distance(Board.GetBattleCell(unit.m_Pos)!.Object.LocalPosition + BattleUnit.UnitOffset, unit.Object.LocalPosition) < 0.01f));
        Assert.True(Player.CanPress<BattleWnd>("TurnEndButton"));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void AutoSwitchedOnAndOffDuringAWalkLeavesThePlayerInCommand(bool toAttack)
    {
        var enemy = Enemies.First();
        _hero.SetRAP(8);
        Bring(enemy, _hero, 3);
        Wnd.ClickFloor(toAttack ? Board.GetBattleCell(enemy.m_Pos)! : NearCells().First());
        Player.WaitFor(() => Board.ctrlState == CtrlState.Moving);
        // On and off again within one walk must cancel out: the walk ends in the question that the
        // player asked for, and it can still be confirmed.
        Wnd.onClickAutoBtn();
        Wnd.onClickAutoBtn();

        Settle();
        Player.Press<BattleWnd>(toAttack ? "BottomTipAlertOK" : "CmdEndMoveBtn");
        AwaitHand();
        Assert.False(Board.m_IsAutoMode);
    }

    [Fact]
    public void SpeedAndCameraButtonsGoRound()
    {
        Press("SpeedButton");
        Assert.Equal((2, true), (Clock.Scale, Sees("SpeedButtonSelect")));
        Press("SpeedButton");
        Assert.Equal((1.25f, false), (Clock.Scale, Sees("SpeedButtonSelect")));
        // The zoom button steps through 0.5 and 1 above the default size and returns to it with
        // the third press.
        foreach (var farther in (float[])[0.5f, 1, 0])
        {
            Press("CameraZoomButton");
            Assert.Equal(Board.DefaultOrthographicSize + farther, Board.m_BCamera.Size);
        }
        var turn = Board.m_CameraRotationType;
        Press("CameraLeftButton");
        Assert.NotEqual(turn, Board.m_CameraRotationType);
        Press("CameraRightButton");
        Assert.Equal(turn, Board.m_CameraRotationType);
    }

    /// <summary>Strengthens its owner while a friend stands beside.</summary>
    private static BSkill ShoulderToShoulder() => new(BSKType.TalentSKill, 6011, 9, Board.m_Settings);

    /// <summary>
    /// Counts the crystals below the named object and those whose tween is enabled, which are the
    /// points about to be spent: (8, 2) means eight shown and two at stake.
    /// </summary>
    private static (int Shown, int Blinking) Crystals(string name)
    {
        var crystals = Spot.In<BattleWnd>(name).Target!.GetAllBelow<Vyr.Ui.Tweens.TweenAlpha>();
        return (crystals.Count, crystals.Count(crystal => crystal.Enabled));
    }
}
