using Norv.Network.Protocols;

namespace GameCore.ShopGameCore;

public class ShopData : ProtocolBase
{
}
