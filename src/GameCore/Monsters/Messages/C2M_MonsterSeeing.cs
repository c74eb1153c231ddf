/*
 * Names the monster whose IsNew mark MonsterCare.See clears.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class C2M_MonsterSeeing : ProtocolBase
{
    public Guid MonsterId;
}
