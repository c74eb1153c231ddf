/*
 * Names two monsters to fuse; MonsterFusion.Fuse refuses the same monster twice.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class C2M_MonsterFusion : ProtocolBase
{
    public Guid MonsterId1;
    public Guid MonsterId2;
}
