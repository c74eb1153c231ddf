/*
 * Passes each account message whole to the lead manager, which picks its overload by message type.
 */
using GameCore.LeadGameCore;

namespace Assets.Modules.Lead.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LeadAccount>))]
public class M2C_LeadAccountHandler(LeadManager lead) : ProtocolHandler<M2C_LeadAccount>
{
    public override void Handle(M2C_LeadAccount protocol) => lead.Receive(protocol);
}
