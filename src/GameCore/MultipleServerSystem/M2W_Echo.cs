using Norv.Network.Protocols;

namespace GameCore.MultipleServerSystemGameCore;

/// <summary>Travels between the servers only.</summary>
public class M2W_Echo : ProtocolBase
{
    public string Content = "";
}
