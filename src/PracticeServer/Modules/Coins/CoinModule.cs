/*
 * Sends the player's coins with the login data and again whenever the client asks, without
 * changing them.
 */
using GameCore.CoinsGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Coins;

public class CoinModule : Module
{
    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [new M2C_LoadCoin { CoinData = player.Coins }];

    public M2C_UpdateCoin Refresh(C2M_RefreshCoin request, Player player) => new() { CoinData = player.Coins };
}
