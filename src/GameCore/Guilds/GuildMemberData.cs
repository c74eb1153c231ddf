using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

public class GuildMemberData : ProtocolBase
{
}
