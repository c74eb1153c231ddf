/*
 * Passes the server's answer to an edited arena party to PvpManager, which raises its signal.
 */
using GameCore.PvpGameCore;

namespace Assets.Modules.Pvp.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_EditMonsterPvpParty>))]
public class M2C_EditMonsterPvpPartyHandler(PvpManager pvp) : ProtocolHandler<M2C_EditMonsterPvpParty>
{
    public override void Handle(M2C_EditMonsterPvpParty protocol) => pvp.Recv(protocol);
}
