/*
 * Carries ranked players in an array that starts empty, not null.
 */
using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

public class M2C_GetMonsterPvpRanking : ProtocolBase
{
    public MonsterPvpPlayerData[] monsterPvpPlayers = [];
}
