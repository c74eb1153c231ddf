using Norv.Network.Protocols;

namespace GameCore.LeadGameCore;

public class C2M_LeadAccount : ProtocolBase
{
    public string LeadCode = "";
    public string Password = "";
}
