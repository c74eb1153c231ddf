/*
 * Adds login readiness, an update signal and a limited refresh request to the coin store of the
 * base class. Loading marks the data as arrived without raising UpdateCoinAction. Updating raises
 * it but leaves the readiness alone.
 */
using Assets.Modules.Characters;
using GameCore.CoinsGameCore;
using Vyr.Engine;

namespace Assets.Modules.Coins;

[AutoInject]
public class CoinManager(Network network, RunClock clock) : CoinManagerBase, ILoginDataWaitable
{
    private const float RefreshInterval = 30;

    public Signal UpdateCoinAction { get; } = new();

    public bool LoginDataReady { get; private set; }

    /// <summary>When fresh figures were last asked for. Starts at 0, since the login has just brought them.</summary>
    public float LastUpdatePointTime { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadCoinData(CoinData? coinData)
    {
        base.LoadCoinData(coinData);
        LoginDataReady = true;
    }

    public override void UpdateCoinData(CoinData? coinData)
    {
        // Without coin data nothing changes and no signal goes out.
        if (coinData == null)
            return;
        base.UpdateCoinData(coinData);
        UpdateCoinAction.Raise();
    }

    public void SendRefreshPoint()
    {
        var now = clock.Seconds;
        // After a request at second 100, a call at 129 is dropped and one at 130 is sent.
        if (now - LastUpdatePointTime < RefreshInterval)
            return;
        network.SendProtocol(new C2M_RefreshCoin());
        LastUpdatePointTime = now;
    }
}
