/*
 * Carries a CoinData that may be null, which CoinManagerBase.UpdateCoinData would refuse.
 */
using Norv.Network.Protocols;

namespace GameCore.CoinsGameCore;

public class M2C_UpdateCoin : ProtocolBase
{
    public CoinData? CoinData;
}
