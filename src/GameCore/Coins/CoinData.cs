using Norv.Network.Protocols;

namespace GameCore.CoinsGameCore;

public class CoinData : ProtocolBase
{
}
