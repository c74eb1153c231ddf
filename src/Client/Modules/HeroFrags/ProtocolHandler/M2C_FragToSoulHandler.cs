/*
 * Applies the exchange of fragments for soul to the coins and the fragments.
 */
using Assets.Modules.Coins;
using GameCore.HeroFragsGameCore;

namespace Assets.Modules.HeroFrags.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_FragToSoul>))]
public class M2C_FragToSoulHandler(HeroFragManager frags, CoinManager coins) : ProtocolHandler<M2C_FragToSoul>
{
    public override void Handle(M2C_FragToSoul protocol)
    {
        // Coins go first, so listeners of RecvFragToSoul can read the new balance.
        coins.UpdateCoinData(protocol.CoinData);
        frags.Recv(protocol);
    }
}
