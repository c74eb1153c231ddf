/*
 * Passes the arena ranking from the server to PvpManager, which raises it as a signal.
 */
using GameCore.PvpGameCore;

namespace Assets.Modules.Pvp.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_GetMonsterPvpRanking>))]
public class M2C_GetMonsterPvpRankingHandler(PvpManager pvp) : ProtocolHandler<M2C_GetMonsterPvpRanking>
{
    public override void Handle(M2C_GetMonsterPvpRanking protocol) => pvp.Recv(protocol);
}
