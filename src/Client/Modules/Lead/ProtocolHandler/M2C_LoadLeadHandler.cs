/*
 * Unpacks the lead data from the message, so the manager's LoadData never sees the protocol type.
 */
using GameCore.LeadGameCore;

namespace Assets.Modules.Lead.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadLead>))]
public class M2C_LoadLeadHandler(LeadManager lead) : ProtocolHandler<M2C_LoadLead>
{
    public override void Handle(M2C_LoadLead protocol) => lead.LoadData(protocol.LeadData);
}
