/*
 * Lists monsters to release; MonsterCare.Release skips repeated ids and refuses null.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class C2M_ReleaseMonster : ProtocolBase
{
    public Guid[]? MonsterIds;
}
