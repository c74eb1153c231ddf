/*
 * Answers MonsterCare.ToggleLock; MonsterData is set with Success and stays null in a refusal.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_MonsterLock : ProtocolBase
{
    public Result result;
    public MonsterData? MonsterData;

    public enum Result : byte
    {
        NoMonster = 0,
        InvalidState = 1,
        MonsterOnOtherState = 2,
        Success = 3,
    }
}
