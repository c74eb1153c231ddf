/*
 * Delivers a batch of monster logs; Datas may be null.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_UpdateMonsterLog : ProtocolBase
{
    public MonsterLogData[]? Datas;
}
