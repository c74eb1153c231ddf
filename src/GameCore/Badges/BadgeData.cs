using Norv.Network.Protocols;

namespace GameCore.BadgesGameCore;

public class BadgeData : ProtocolBase
{
}
