/*
 * Answers MonsterCare.Rename; MonsterData carries the renamed monster and is null in a refusal.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_MonsterRename : ProtocolBase
{
    public Result result;
    public MonsterData? MonsterData;

    public enum Result : byte
    {
        NoMonster = 0,
        InvalidName = 1,
        Success = 2,
    }
}
