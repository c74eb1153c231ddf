/*
 * Passes the arena results from the server to PvpManager, which raises them as a signal.
 */
using GameCore.PvpGameCore;

namespace Assets.Modules.Pvp.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_GetMonsterPvpResult>))]
public class M2C_GetMonsterPvpResultHandler(PvpManager pvp) : ProtocolHandler<M2C_GetMonsterPvpResult>
{
    public override void Handle(M2C_GetMonsterPvpResult protocol) => pvp.Recv(protocol);
}
