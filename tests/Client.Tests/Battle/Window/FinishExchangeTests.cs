/*
 * Wins a battle while the line, the server or the answer fails in different ways, and checks that
 * the player is paid once or is led out properly. The constructor notes the money, enters, hooks a
 * listener to the finish event and launches; the listener collects the answers that reach the
 * client. The tests then disturb the connection before, during or after the win. Those that should
 * end in payment close with one shared check, which compares the client's money with the first
 * answer and then comes back to compare with the server's records.
 */
using Assets.Modules.Battle;
using Assets.Modules.Coins;
using Assets.Modules.Mails;
using Assets.Modules.Maps;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using Norv.Net.Sockets;
using Vyr.Engine;
using Vyr.SignIn;
using Vyr.Ui;

namespace Client.Tests.Battle.Window;

/// <summary>A won battle is never lost and never paid twice.</summary>
public sealed class FinishExchangeTests : BattleFlowTest
{
    private readonly int _moneyBefore;
    /// <summary>
    /// Repeated requests can bring several answers for one win, so this may hold more than one
    /// entry.
    /// </summary>
    private readonly List<M2C_BattleFinish> _answers = [];

    public FinishExchangeTests()
    {
        // Must be read before the battle, because the payment check adds the reward to this
        // amount.
        _moneyBefore = Money;
        Enter();
        // Listening starts before the launch, so that no answer can arrive unrecorded.
        new SceneObject("Listener").Add<Engine.Tests.Probe>().Listen(Get<BattleManager>().OnBattleFinish, _answers.Add);
        Launch();
    }

    private static int Money => Get<CoinManager>().Money;

    [Fact]
    public void TheLineDropsBeforeTheReport()
    {
        Network.Close();
        Win();
        AssertPaidOnce();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheLineDropsWithTheAnswerOnItsWay(bool serverRestarts)
    {
        Network.Enabled = false;
        Win();
        // Polling takes events off the client's queue, so the answer is swallowed here: the server
        // has already handled the win, but the game never hears of it.
        Player.WaitFor(() => Network.Client!.TryGetEvent(out var lost) && lost is ProtocolClientReceiveEvent { Protocol: M2C_BattleFinish });
        Network.Close();
        if (serverRestarts)
        {
            StopServer();
            RestartServer();
        }

        Network.Enabled = true;
        Player.Pass(10);
        AssertPaidOnce();
    }

    [Fact]
    public void ASlowAnswerIsAskedForAgainAndCelebratedOnce()
    {
        Network.Enabled = false;
        var sent = Network.SentCount;
        Win();
        Player.Pass(9.5f);
        // One request has gone out by 9.5. By 20.5 there are three, which fits a repeat about
        // every 10.
        Assert.Equal(sent + 1, Network.SentCount);
        Player.Pass(11);
        Assert.Equal(sent + 3, Network.SentCount);
        Player.Pass(20);
        Assert.True(Player.CanPress<AlertYesNo>("OKClickBtn"));

        Network.Enabled = true;
        // After 40.5 in all, the same pace gives five requests, at about 0, 10, 20, 30 and 40, and
        // the server answers each one.
        Player.WaitFor(() => _answers.Count == 5 && Player.Sees<BattleWnd>("Ribbon"));
        Player.Pass(0.5f);
        // Five answers must still produce a single celebration in the show area.
        Assert.Single(Wnd.Object.Find("ShowArea")!.Children);
        AssertPaidOnce();
    }

    [Fact]
    public void TheServerRestartsDuringTheBattle()
    {
        StopServer();
        RestartServer();
        Win();
        AssertPaidOnce();
    }

    [Fact]
    public void WithoutAServerThePlayerMayTryAgain()
    {
        LoseTheServerAndWin();
        RestartServer();
        Player.Press<AlertYesNo>("OKClickBtn");
        AssertPaidOnce();
    }

    [Fact]
    public void WithoutAServerThePlayerMayLeave()
    {
        LoseTheServerAndWin();
        Player.Press<AlertYesNo>("CancelClickBtn");
        Player.WaitFor(() => BattleWnd.Instance == null);
        // Leaving also drops the unsent report and clears the stage, so nothing is left to be sent
        // later or to raise a message.
        Assert.Equal(("VyrTitle", false, 0u), (Scenes.Current.Name, Network.HasOfflineProtocols, Get<BattleManager>().StageID));
        Player.Pass(5);
        Assert.Empty(Player.All<AlertMessage>());
        RestartServer();
        Player.Await<LogoScreen>();
    }

    [Fact]
    public void SomebodyWhoSignedInElsewhereEndsTheBattle()
    {
        // With the digest in the record changed, the client is not let back into its session; it
        // is told so and ends at the title.
        LoseLine(record => record.ReconnectKeyDigest = "");
        Win();
        Assert.Equal(Settings.GetString(116), Player.ReadMessage());
        Player.WaitFor(() => BattleWnd.Instance == null);
        Assert.Equal("VyrTitle", Scenes.Current.Name);
    }

    [Fact]
    public void ARefusalIsToldAndLeadsHome()
    {
        // The server knows no battle on this stage.
        Wnd.m_StageSetting.Id++;
        // The report takes its stage id during the win, so the raised id is needed only for this
        // call and is put back right after it.
        Win();
        Wnd.m_StageSetting.Id--;
        Assert.Contains($"{(int)BattleFinishResult.BattleDataNotFound}", Player.ReadMessage());
        AwaitHub();
        Assert.False(Get<MapManager>().StageIsPass(FirstStage));
        Forgive("Battle Error: BattleDataNotFound");
    }

    private static void Win() => Defeat(Board.GetEnemyBattleUnitList);

    private void LoseTheServerAndWin()
    {
        StopServer();
        Network.Close();
        Win();
        Assert.Equal(Settings.GetString(133), Player.Read<AlertYesNo>("Message"));
    }

    private void AssertPaidOnce()
    {
        // The window closes once the exchange is over; before that the money and the list of
        // answers may still change.
        Player.WaitFor(() => BattleWnd.Instance == null);
        Assert.All(_answers, answer => Assert.Equal(BattleFinishResult.Win, answer.Result));
        Assert.True(_answers[0].GetMoney > 0);
        Assert.Equal(_moneyBefore + _answers[0].GetMoney, Money);

        // The server's own books say the same, and it has nothing to add.
        ComeBackWith(_ => { });
        Assert.DoesNotContain(Get<MailManager>().GetAll(), mail => mail.Title == "In case you missed it");
        Assert.Equal((1u, _moneyBefore + _answers[0].GetMoney), (Get<MapManager>().GetStage(FirstStage)!.ClearCnt, Money));
    }
}
