/*
 * Applies a partial change of the server's switches, sets and values to ServerValueManager.
 */
using GameCore.ServerValuesGameCore;

namespace Assets.Modules.ServerValues.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateServerValue>))]
public class M2C_UpdateServerValueHandler(ServerValueManager serverValues) : ProtocolHandler<M2C_UpdateServerValue>
{
    public override void Handle(M2C_UpdateServerValue protocol)
    {
        serverValues.UpdateServerSwitch(protocol.ServerSwitchs);
        serverValues.UpdateServerSet(protocol.UpdateServerSets);
        // Runs after the set updates, so a set named in both lists ends up deleted.
        serverValues.DeleteServerSet(protocol.DeleteServerSets);
        serverValues.UpdateServerValue(protocol.ServerValues);
    }
}
