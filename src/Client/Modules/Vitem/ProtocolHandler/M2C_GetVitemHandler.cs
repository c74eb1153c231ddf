/*
 * Forwards the answer to VitemManager.Receive, which shows an alert and then raises its signal.
 */
using GameCore.VitemsGameCore;

namespace Assets.Modules.Vitem.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_GetVitem>))]
public class M2C_GetVitemHandler(VitemManager vitems) : ProtocolHandler<M2C_GetVitem>
{
    public override void Handle(M2C_GetVitem protocol) => vitems.Receive(protocol);
}
