/*
 * Carries dungeon records; without any, the array is empty, not null.
 */
using Norv.Network.Protocols;

namespace GameCore.MapGameCore;

public class M2C_GetDungeonData : ProtocolBase
{
    public DungeonData[] Datas = [];
}
