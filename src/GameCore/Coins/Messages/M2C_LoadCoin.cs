/*
 * Carries a CoinData that may be null, which CoinManagerBase.LoadCoinData would refuse.
 */
using Norv.Network.Protocols;

namespace GameCore.CoinsGameCore;

public class M2C_LoadCoin : ProtocolBase
{
    public CoinData? CoinData;
}
