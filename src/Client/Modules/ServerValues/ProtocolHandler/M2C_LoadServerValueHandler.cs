/*
 * Feeds the server's switches, sets and values into ServerValueManager.LoadData, which stores them
 * and marks the login data as ready.
 */
using GameCore.ServerValuesGameCore;

namespace Assets.Modules.ServerValues.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadServerValue>))]
public class M2C_LoadServerValueHandler(ServerValueManager serverValues) : ProtocolHandler<M2C_LoadServerValue>
{
    public override void Handle(M2C_LoadServerValue protocol) =>
        serverValues.LoadData(protocol.ServerSwitchs, protocol.ServerSets, protocol.ServerValues);
}
