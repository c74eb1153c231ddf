using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

/// <summary>Travels between the servers only.</summary>
public class W2M_GetAccountInfo : ProtocolBase
{
    public Guid CharacterId;
    public Guid TargetCharacterId;
}
