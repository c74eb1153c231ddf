/*
 * Hands changed coin data to CoinManager, which ignores a null and otherwise signals the update.
 */
using Assets.Modules.Coins;
using GameCore.CoinsGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateCoin>))]
public class M2C_UpdateCoinHandler(CoinManager coins) : ProtocolHandler<M2C_UpdateCoin>
{
    public override void Handle(M2C_UpdateCoin protocol) => coins.UpdateCoinData(protocol.CoinData);
}
