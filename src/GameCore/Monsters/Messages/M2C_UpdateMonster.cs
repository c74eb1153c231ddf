/*
 * Delivers a batch of monsters; Datas may be null.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_UpdateMonster : ProtocolBase
{
    public MonsterData[]? Datas;
}
