using Norv.Network.Protocols;

namespace GameCore.HeroFragsGameCore;

public class HeroFragData : ProtocolBase
{
}
