/*
 * Delivers monsters, fusion logs and monster logs together; any of the arrays may be null.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_LoadMonster : ProtocolBase
{
    public MonsterData[]? Datas;
    public FusionLogData[]? FusionLogDatas;
    public MonsterLogData[]? MonsterLogDatas;
}
