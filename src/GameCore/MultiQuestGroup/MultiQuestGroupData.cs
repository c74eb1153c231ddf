using Norv.Network.Protocols;

namespace GameCore.MultiQuestGroupGameCore;

public class MultiQuestGroupData : ProtocolBase
{
}
