using Norv.Network.Protocols;

namespace GameCore.ItemsGameCore;

public class ItemCnt : ProtocolBase
{
}
