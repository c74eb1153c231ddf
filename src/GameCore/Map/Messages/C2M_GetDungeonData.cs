/*
 * Asks for the dungeon data and adds no fields itself.
 */
using Norv.Network.Protocols;

namespace GameCore.MapGameCore;

public class C2M_GetDungeonData : ProtocolBase
{
}
