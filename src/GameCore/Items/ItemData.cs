using Norv.Network.Protocols;

namespace GameCore.ItemsGameCore;

public class ItemData : ProtocolBase
{
}
