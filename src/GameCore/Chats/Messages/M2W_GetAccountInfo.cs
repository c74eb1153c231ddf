using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

/// <summary>Travels between the servers only.</summary>
public class M2W_GetAccountInfo : ProtocolBase
{
    public Guid CharacterId;
    public Guid TargetCharacterId;
}
