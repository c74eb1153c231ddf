/*
 * Asks for an account by its hand-over code and password.
 */
using Norv.Network.Protocols;
using Norv.Serialization;

namespace GameCore.LeadGameCore;

public class C2M_LeadAccount : ProtocolBase
{
    [Secret] public string LeadCode = "";
    [Secret] public string Password = "";
}
