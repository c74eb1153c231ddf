/*
 * Passes the arena's top three from the server to PvpManager, which raises them as a signal.
 */
using GameCore.PvpGameCore;

namespace Assets.Modules.Pvp.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_GetMonsterPvpTopThree>))]
public class M2C_GetMonsterPvpTopThreeHandler(PvpManager pvp) : ProtocolHandler<M2C_GetMonsterPvpTopThree>
{
    public override void Handle(M2C_GetMonsterPvpTopThree protocol) => pvp.Recv(protocol);
}
