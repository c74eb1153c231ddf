using Norv.Network.Protocols;

namespace GameCore.MapGameCore;

public class ActivityQuestData : ProtocolBase
{
}
