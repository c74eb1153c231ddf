using Norv.Network.Protocols;

namespace GameCore.CharactersGameCore;

/// <summary>Travels between the servers only.</summary>
public class W2M_UpdateCharacter : ProtocolBase
{
    public Guid CharacterId;
}
