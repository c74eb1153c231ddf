/*
 * Passes the player's own arena ranking from the server to PvpManager, which raises it as a
 * signal.
 */
using GameCore.PvpGameCore;

namespace Assets.Modules.Pvp.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_GetMyMonsterPvpRanking>))]
public class M2C_GetMyMonsterPvpRankingHandler(PvpManager pvp) : ProtocolHandler<M2C_GetMyMonsterPvpRanking>
{
    public override void Handle(M2C_GetMyMonsterPvpRanking protocol) => pvp.Recv(protocol);
}
