/*
 * Carries a monster's new name; MonsterCare.Rename treats null as empty.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class C2M_MonsterRename : ProtocolBase
{
    public Guid MonsterId;
    public string? Name;
}
