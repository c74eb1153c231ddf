/*
 * Carries no target state, because MonsterCare.ToggleLock flips the current one.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class C2M_MonsterLock : ProtocolBase
{
    public Guid MonsterId;
}
