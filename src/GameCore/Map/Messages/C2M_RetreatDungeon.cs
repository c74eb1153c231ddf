/*
 * Asks to retreat from the dungeon that DungeonId names.
 */
using Norv.Network.Protocols;

namespace GameCore.MapGameCore;

public class C2M_RetreatDungeon : ProtocolBase
{
    public uint DungeonId;
}
