/*
 * Plays turns through the battle window and checks who may act, what is asked and when a round
 * ends. A test enters a stage, launches the party and then waits for rounds with AwaitTurn, while
 * Hand picks and moves units and Player presses buttons and reads texts. Where playing a turn out
 * would take long, action points, health or the control state are set directly, and the game goes
 * on from there.
 */
using Assets.Modules.Battle;
using Assets.Modules.Heros;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Tools.Preview;
using Vyr.Ui;
using static BattleSpace.BattleBase;

namespace Client.Tests.Battle.Window;

public sealed class TurnFlowTests : BattleFlowTest
{
    [Fact]
    public void NothingCutsTheOpeningShortAndTheEnemyPlaysBetweenTwoRounds()
    {
        Enter();
        Wnd.TurnEndAlert = false;
        Wnd.Launch(Get<HeroManager>().GetAll());
        Assert.Equal(string.Join('\n', Wnd.m_StageSetting.WinTexts), Player.Read<VictoryConditions>("ConditionText"));
        Player.Pass(1);
        // The handlers are called directly, so they themselves have to refuse during the opening.
        // The state must still be BattleStart, with no stage info open.
        Wnd.OnClickTurnEndBtn();
        Wnd.onClickShowStageInfo();
        Assert.Equal((CtrlState.BattleStart, false), (Board.ctrlState, Wnd.m_bIsStageInfoing));

        AwaitTurn(1);
        // With TurnEndAlert off no question comes between the two presses, so the second one
        // reaches the game as well. It must not end another turn.
        Player.PressTwice<BattleWnd>("TurnEndButton");
        Assert.Equal("Enemy turn", Player.Read<TurnAnim>("Side"));
        AwaitTurn(2);
        Assert.Equal($"2/{Wnd.m_StageSetting.RoundLimit}", Player.Read<BattleWnd>("Round"));
    }

    /// <summary>
    /// In the first case the turn ends without a press. In the second a ready special brings a
    /// question, and No hands the turn back. In the third the option is off, and only the button
    /// ends it.
    /// </summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void TheLastActionEndsTheTurnUnlessASpecialIsReadyOrThePlayerEndsIt(bool endsByItself, bool isReady)
    {
        var options = Get<PlayerSetting>();
        (options.CommonSetting!.DetailSettingMode, options.DetailSetting!.AutoTurnEnd) = (true, endsByItself);
        Enter();
        Launch();
        foreach (var unit in Board.AllPlayerUnitList)
            unit.SetRAP(0);
        var hero = Board.AllPlayerUnitList[0].m_BHero!;
        // One point below the maximum is the closest value that must not count as ready.
        hero.m_AoyiPower = (int)hero.m_MaxAoyi - (isReady ? 0 : 1);
        // A counter has felled who acted last.
        if (!endsByItself)
            Hand.Chosen.UpdateHPImmediately(-Hand.Chosen.m_BHero!.m_HP, 1);
        // Puts the board where it stands after a blow, with no action points left on the player's
        // side, so that the end of the turn is decided now.
        Wnd.ChangeState(CtrlState.SkillTimeLineEnd);
        if (isReady)
        {
            Assert.Equal(Settings.GetString(5229), Player.Read<AlertYesNo>("Message"));
            Player.Press<AlertYesNo>("CancelClickBtn");
        }

        if (isReady || !endsByItself)
        {
            Hand.AwaitHand();
            // The round is still 1. A unit stays in focus only where it is alive; in the third
            // case the chosen one has fallen, and the focus must be empty.
            Assert.Equal((1, endsByItself), (Board.m_nRound, Board.m_NowFocusUnit != null));
            Player.Press<BattleWnd>("TurnEndButton");
            Player.Press<AlertYesNo>("OKClickBtn");
        }

        AwaitTurn(2);
    }

    [Fact]
    public void AQuestionComesBeforeEveryEndOfATurnAndNoKeepsAnOpenWalk()
    {
        Enter();
        Launch();
        var walker = Board.AllPlayerControlUnit.First();
        walker.SetRAP(2);
        Hand.Choose(walker);
        Hand.Tap(Hand.NearCells());
        Player.Press<BattleWnd>("TurnEndButton");
        // The walk has a target but is not confirmed, so ending the turn would take it back, and
        // the question names the walker.
        Assert.StartsWith($"{walker.m_BHero!.pName} goes back", Player.Read<AlertYesNo>("Message"));
        Player.Press<AlertYesNo>("CancelClickBtn");
        // This button can only be pressed if No has kept the walk open.
        Hand.Press("CmdEndMoveBtn");
        // Even with nobody left to act the question comes, now without a walker in it.
        foreach (var unit in Board.AllPlayerControlUnit)
            unit.SetRAP(0);
        Player.Press<BattleWnd>("TurnEndButton");
        Assert.Equal("End the turn?", Player.Read<AlertYesNo>("Message"));
        Player.Press<AlertYesNo>("OKClickBtn");
        AwaitTurn(2);
    }

    [Fact]
    public void BothSidesAreInViewAtFirstAndThePlayersZoomOutlastsTheEnemysBlows()
    {
        Enter();
        Player.Pass(1);
        Assert.All(Board.m_PlayerCells.Concat(Board.m_EnemyBirthCells), cell => Assert.True(cell.IsInView(cell.Object.Position)));

        Wnd.TurnEndAlert = false;
        Launch();
        // An enemy one step away is sure to find somebody to strike at close range, which brings
        // the camera near.
        Hand.Bring(Hand.Enemies.First(), Board.AllPlayerControlUnit.First(), 1);
        Board.SetCameraZoom(9);
        Player.Press<BattleWnd>("TurnEndButton");
        // A smaller size is a closer view. Seeing it drop from 9 to below 5 proves that the camera
        // did move, without which the last check would say nothing.
        Player.WaitFor(() => Board.m_BCamera.Size < 5, "a blow from near");
        AwaitTurn(2);
        Player.Pass(1);
        Assert.Equal(9, Board.m_BCamera.Size);
    }

    [Fact]
    public void AMonsterSaysThatItTakesNoOrdersAndActsWithAllBarsInView()
    {
        // The first stage is recorded as cleared so that the next one, 100102, can be entered.
        ComeBackWith(record => record.Stages = [new StageData { CharacterId = record.Character.Id, StageId = FirstStage, Rate = (byte)BattleRate.S, ClearCnt = 1 }]);
        Enter(100102);
        Player.Press<BattleWnd>("AutoSetPartyBtn");
        Player.Pass(0.7f);
        Player.Press<BattleWnd>("LaunchBtn");
        AwaitTurn(1);
        Player.Pass(1);
        var monster = Board.AllPlayerUnitList.First(unit => unit.m_BHero!.dataType == BHero.DataType.Monster);
        var home = monster.m_Pos;
        Hand.Tap(monster);
        Assert.Equal("Acts alone after your turn.", Player.Read<BattleWnd>("BottomInfoNoteText"));
        Assert.DoesNotContain(Board.AllCells, cell => cell.IsMove || cell.IsAtk);
        // Were the monster selected, a tap on a free cell in sight could send it there. It must
        // stay at home with nothing in focus.
        Hand.Tap(Board.AllCells.Where(cell => !cell.IsHide && Board.GetAliveBattleUnitByPos(cell.m_Pos) == null));
        Assert.Equal((home, null), (monster.m_Pos, Board.m_NowFocusUnit));

        Wnd.TurnEndAlert = false;
        Player.Press<BattleWnd>("TurnEndButton");
        // The monsters have a turn of their own, PLAYERPET, after the player's. The bars are
        // checked while one of them is moving.
        Player.WaitFor(() => Board is { m_NowTurn: TurnType.PLAYERPET, ctrlState: CtrlState.Moving });
        Assert.All(Hand.Enemies, enemy => Assert.True(enemy.m_InfoObj!.Active));
    }

    [Fact]
    public void TheMenuTakesThePlaceOfTheBoardAndGivesItBack()
    {
        Enter();
        Launch();
        Player.Pass(1);
        var zoom = Board.m_BCamera.Size;
        Player.Press<BattleWnd>("MenuButton");
        Player.WaitFor(() => !Wnd.m_bIsAniming);
        // Both have to be off: a board that still runs or a map that still shows fails the test.
        Assert.False(Board.IsRunning || Wnd.m_BattleMap!.Active);

        Wnd.OnClickStageInfoBack();
        Player.WaitFor(() => !Wnd.m_bIsStageInfoing);
        Player.Pass(1);
        Assert.Equal((true, zoom), (Board.IsRunning && Wnd.m_BattleMap!.Active, Board.m_BCamera.Size));
        // Ending a turn afterwards shows that the board not only looks as before but can be played
        // on.
        Player.Press<BattleWnd>("TurnEndButton");
        Player.Press<AlertYesNo>("OKClickBtn");
        AwaitTurn(2);
    }

    [Fact]
    public void TheStoredChoicesPlayAStageToItsEnd()
    {
        // Both options are set before the stage is entered, as the speed is checked before the
        // launch. After the launch nothing is pressed, so the battle has to reach its end alone.
        var options = Get<PlayerSetting>().DetailSetting!;
        (options.AutoBattle, options.BattleSpeed) = (true, true);
        Enter();
        Assert.Equal(BattleWnd.FAST_SPEED, Clock.Scale);
        Wnd.Launch(Get<HeroManager>().GetAll());
        Player.WaitFor(() => Wnd.IsOver);
        Assert.Equal("2", Wnd.WaitSendProtocol?.pResult);
    }
}
