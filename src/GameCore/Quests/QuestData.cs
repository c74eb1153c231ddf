using Norv.Network.Protocols;

namespace GameCore.QuestsGameCore;

public class QuestData : ProtocolBase
{
}
