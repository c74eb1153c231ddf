/*
 * Passes the server's answer to an opponent refresh to PvpManager, which raises it as a signal.
 */
using GameCore.PvpGameCore;

namespace Assets.Modules.Pvp.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_RefreshPvpOpponent>))]
public class M2C_RefreshPvpOpponentHandler(PvpManager pvp) : ProtocolHandler<M2C_RefreshPvpOpponent>
{
    public override void Handle(M2C_RefreshPvpOpponent protocol) => pvp.Recv(protocol);
}
