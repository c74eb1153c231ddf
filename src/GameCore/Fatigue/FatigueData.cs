using Norv.Network.Protocols;

namespace GameCore.FatigueGameCore;

public class FatigueData : ProtocolBase
{
}
