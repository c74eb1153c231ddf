/*
 * Asks to set the password for handing over the account.
 */
using Norv.Network.Protocols;
using Norv.Serialization;

namespace GameCore.LeadGameCore;

public class C2M_SetUpLead : ProtocolBase
{
    [Secret] public string Password = "";
}
