using Norv.Network.Protocols;

namespace GameCore.HerosGameCore;

public class HeroData : ProtocolBase
{
}
