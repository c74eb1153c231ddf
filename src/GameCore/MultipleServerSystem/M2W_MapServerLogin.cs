using Norv.Network.Protocols;

namespace GameCore.MultipleServerSystemGameCore;

/// <summary>Travels between the servers only.</summary>
public class M2W_MapServerLogin : ProtocolBase
{
    public Guid ServerID;
}
