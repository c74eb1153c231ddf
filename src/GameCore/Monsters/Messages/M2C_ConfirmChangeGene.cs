/*
 * Answers a gene change with the updated monster; an unset result reads as NoMonster, not as
 * Success.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_ConfirmChangeGene : ProtocolBase
{
    public Result result;
    public MonsterData? UpdateMonster;

    public enum Result : byte
    {
        NoMonster = 0,
        DbGeneDataNotExist = 1,
        NotFindSlotMatchGene = 2,
        Success = 3,
    }
}
