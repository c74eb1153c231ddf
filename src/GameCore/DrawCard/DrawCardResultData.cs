using Norv.Network.Protocols;

namespace GameCore.DrawCardGameCore;

public class DrawCardResultData : ProtocolBase
{
}
