using Assets.Modules.Battle;
using Assets.Modules.Heros;
using Assets.Modules.Maps;
using BattleSpace;
using GameCore.BattleGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Tools.Preview;
using Vyr.Ui;

namespace Client.Tests.Battle.Window;

/// <summary>A player who goes from the main screen into a stage, with the practice server at the other end.</summary>
public abstract class BattleFlowTest : SignedInScreenTest
{
    protected const uint FirstStage = 100101;

    protected static BattleWnd Wnd => BattleWnd.Instance!;

    protected static BattleBase Board => Wnd.m_battleBase;

    /// <summary>Asks for the stage and waits for its deployment.</summary>
    protected static void Enter(uint stageId = FirstStage, BattleType type = BattleType.Normal)
    {
        Get<MapManager>().SendBattleStart(stageId, type);
        Player.WaitFor(() => BattleWnd.Instance is { IsReady: true });
    }

    /// <summary>Puts the player's heroes on the free birth cells, past the lists, and waits for the first turn.</summary>
    protected static void Launch()
    {
        Wnd.Launch(Get<HeroManager>().GetAll());
        AwaitTurn(1);
    }

    /// <summary>Waits until the player may command in a round.</summary>
    protected static void AwaitTurn(int round) => Player.WaitFor(() => Board.m_nRound == round && !Wnd.m_bIsAniming
        && Board.ctrlState is BattleBase.CtrlState.None or BattleBase.CtrlState.ViewMove && Board.m_NowTurn == BattleBase.TurnType.PLAYER);

    /// <summary>Lets a whole side fall where it stands, which ends the battle.</summary>
    protected static void Defeat(IEnumerable<BattleUnit> side)
    {
        foreach (var unit in side)
            unit.UpdateHPImmediately(-unit.m_BHero!.m_HP, Board.m_nRound);
        Wnd.ChangeState(BattleBase.CtrlState.BattleEnd);
    }

    /// <summary>Waits for the server's answer to a victory.</summary>
    protected static M2C_BattleFinish Finish(Action end)
    {
        M2C_BattleFinish? answer = null;
        new SceneObject("Listener").Add<Engine.Tests.Probe>().Listen(Get<BattleManager>().OnBattleFinish, reply => answer = reply);
        end();
        Play(() => answer != null);
        Assert.Equal(BattleFinishResult.Win, answer!.Result);
        return answer;
    }

    protected static void Play(Func<bool> isDone)
    {
        for (var seconds = 0; seconds < 900 && !isDone(); seconds++)
        {
            Player.Pass(1);
            // The game's time must not run ahead of a busy server.
            Player.WaitFor(() => isDone() || !Player.Sees<LoadingCanvas.ConnectingObj>());
        }

        Assert.True(isDone());
    }

    protected static void AwaitHub() => Player.WaitFor(() => BattleWnd.Instance == null && Player.Sees<MainScreen>() && Get<LoadingCanvas>().IsLoadComplete);

    /// <summary>A cell of the board, to be pressed.</summary>
    protected static Spot Cell(int x, int y) => Board.GetBattleCell(x, y)!;

    protected static BattleResult ResultScreen => WindowHost.Find<BattleResult>()!;

    protected static void SkipToTheSpoils()
    {
        Player.PressUntil(Spot.In(ResultScreen, "SkipAniBtn"), () => ResultScreen.m_Step > BattleResult.Step.ShowAddResourceEnd);
        if (ResultScreen.m_Step == BattleResult.Step.ShowPlayerLvUpInfo)
            Player.Press<PlayerLvUpWnd>("OKClickBtn");
        Player.WaitFor(() => ResultScreen.m_Step == BattleResult.Step.AniEnd);
    }
}
