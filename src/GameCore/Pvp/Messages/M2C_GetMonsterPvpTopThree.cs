/*
 * Carries season winners, one entry per season, in an initially empty array.
 */
using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

public class M2C_GetMonsterPvpTopThree : ProtocolBase
{
    public MonsterPvpTopThree[] pvpTopThrees = [];
}
