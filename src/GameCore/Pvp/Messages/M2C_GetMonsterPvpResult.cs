/*
 * Carries fight records in an array that starts empty, not null.
 */
using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

public class M2C_GetMonsterPvpResult : ProtocolBase
{
    public MonsterPvpResult[] monsterPvpResults = [];
}
