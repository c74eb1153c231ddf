using Norv.Network.Protocols;

namespace GameCore.CharactersGameCore;

/// <summary>Travels between the servers only.</summary>
public class M2W_DisconnectClient : ProtocolBase
{
    public Guid CharacterId;
}
