/*
 * Asks for a monster by its setting id and level, not by a Guid.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class C2M_GetMonster : ProtocolBase
{
    public uint MonsterSettingId;
    public int Level;
}
