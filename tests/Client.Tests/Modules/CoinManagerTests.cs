/*
 * Drives a CoinManager directly, with a recording network and a hand-set clock, through its login
 * load, later pushes and its refresh request. Handlers are built around the manager and called by
 * hand, so nothing passes through a receive path. xUnit creates a new instance for each test, so
 * manager, clock and sent messages start fresh.
 */
using Assets.Modules.Characters.ProtocolHandler;
using Assets.Modules.Coins;
using Assets.Modules.Coins.ProtocolHandler;
using GameCore.CoinsGameCore;

namespace Client.Tests.Modules;

public class CoinManagerTests
{
    private readonly SentMessages network = new();
    private readonly SetClock clock = new();
    private readonly CoinManager coins;

    public CoinManagerTests() => coins = new CoinManager(network, clock);

    [Fact]
    public void LoadMakesReadyAndPushesReplaceTheRecord()
    {
        var updates = 0;
        coins.UpdateCoinAction.Add(() => updates++);
        var waitable = new LoginDataWaitable(coins);

        Assert.Throws<ArgumentNullException>(() => new M2C_LoadCoinHandler(coins).Handle(new M2C_LoadCoin()));
        Assert.False(waitable.LoginDataReady);

        new M2C_LoadCoinHandler(coins).Handle(new M2C_LoadCoin { CoinData = new CoinData { Point = 4, FreePoint = 6 } });
        Assert.True(waitable.LoginDataReady);
        Assert.True(coins.TotalPointIsEnough(10));
        Assert.False(coins.PointIsEnough(10));
        Assert.Equal(0, updates);

        var push = new M2C_UpdateCoinHandler(coins);
        // Unlike the load, a push without CoinData must not throw. The count of 1 covers both
        // pushes.
        push.Handle(new M2C_UpdateCoin());
        push.Handle(new M2C_UpdateCoin { CoinData = new CoinData { Point = 10 } });
        Assert.True(coins.PointIsEnough(10));
        Assert.Equal(1, updates);
    }

    [Fact]
    public void RefreshIsAskedForAtMostEveryThirtySeconds()
    {
        // The times span 31 seconds, so a gap of 30 leaves room for two requests, whether at 29
        // and 59 or at 30 and 60.
        foreach (var now in new[] { 29f, 30f, 59f, 60f })
        {
            clock.Now = now;
            coins.SendRefreshPoint();
        }
        Assert.Equal(2, network.Sent.Count);
        Assert.All(network.Sent, message => Assert.IsType<C2M_RefreshCoin>(message));
    }
}
