/*
 * Passes the server's arena info to PvpManager, which raises it as a signal for listeners.
 */
using GameCore.PvpGameCore;

namespace Assets.Modules.Pvp.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_GetMonsterPvpInfo>))]
public class M2C_GetMonsterPvpInfoHandler(PvpManager pvp) : ProtocolHandler<M2C_GetMonsterPvpInfo>
{
    public override void Handle(M2C_GetMonsterPvpInfo protocol) => pvp.Recv(protocol);
}
