/*
 * Passes an arena update from the server to PvpManager, which raises it as a signal.
 */
using GameCore.PvpGameCore;

namespace Assets.Modules.Pvp.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateMonsterPvp>))]
public class M2C_UpdateMonsterPvpHandler(PvpManager pvp) : ProtocolHandler<M2C_UpdateMonsterPvp>
{
    public override void Handle(M2C_UpdateMonsterPvp protocol) => pvp.Recv(protocol);
}
