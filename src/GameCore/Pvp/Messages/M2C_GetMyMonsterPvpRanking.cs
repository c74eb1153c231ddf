/*
 * Same shape as M2C_GetMonsterPvpRanking, but a separate message type for the own rank.
 */
using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

public class M2C_GetMyMonsterPvpRanking : ProtocolBase
{
    public MonsterPvpPlayerData[] monsterPvpPlayers = [];
}
