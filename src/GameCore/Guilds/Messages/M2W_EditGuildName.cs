using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>Travels between the servers only.</summary>
public class M2W_EditGuildName : ProtocolBase
{
    public Guid AccountId;
    public Guid CharacterId;
    public Guid GID;
}
