/*
 * Passes the set-up message whole to the lead manager and keeps no state of its own.
 */
using GameCore.LeadGameCore;

namespace Assets.Modules.Lead.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_SetUpLead>))]
public class M2C_SetUpLeadHandler(LeadManager lead) : ProtocolHandler<M2C_SetUpLead>
{
    public override void Handle(M2C_SetUpLead protocol) => lead.Receive(protocol);
}
