/*
 * Reports an exceed attempt with the monster, its old data and the deleted monster; an unset
 * result reads as Error, since that is 0.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_ExceedMonster : ProtocolBase
{
    public Result result;
    public MonsterData? MonsterData;
    public MonsterData? OldMonsterData;
    public MonsterData? DeleteMonsterData;

    public enum Result : byte
    {
        Error = 0,
        MonsterNotExist = 1,
        MaterialRepeat = 2,
        MaterialNotExist = 3,
        MaterialExceedMax = 4,
        MaterialExceedTimeError = 5,
        SUCCESS = 6,
    }
}
