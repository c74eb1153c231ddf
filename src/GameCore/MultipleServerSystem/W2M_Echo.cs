using Norv.Network.Protocols;

namespace GameCore.MultipleServerSystemGameCore;

/// <summary>Travels between the servers only.</summary>
public class W2M_Echo : ProtocolBase
{
    public string Content = "";
}
