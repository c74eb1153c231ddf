using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>Travels between the servers only.</summary>
public class M2W_GuildCmd : ProtocolBase
{
    public Guid CharacterId;
    public GuildCmd[] GuildCmdS = [];
}
