using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>Travels between the servers only.</summary>
public class W2M_QueryGuildAction : ProtocolBase
{
    public GuildAction[] GuildActionS = [];
}
