using Norv.Network.Protocols;

namespace GameCore.LeadGameCore;

public class C2M_SetUpLead : ProtocolBase
{
    public string Password = "";
}
