/*
 * Hands loaded coin data to CoinManager, which counts as ready from then on.
 */
using GameCore.CoinsGameCore;

namespace Assets.Modules.Coins.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadCoin>))]
public class M2C_LoadCoinHandler(CoinManager coins) : ProtocolHandler<M2C_LoadCoin>
{
    public override void Handle(M2C_LoadCoin protocol) => coins.LoadCoinData(protocol.CoinData);
}
