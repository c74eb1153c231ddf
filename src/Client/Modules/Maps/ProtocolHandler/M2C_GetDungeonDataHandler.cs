/*
 * Passes dungeon data to the map manager, which only raises a signal with it.
 */
using GameCore.MapGameCore;

namespace Assets.Modules.Maps.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_GetDungeonData>))]
public class M2C_GetDungeonDataHandler(MapManager maps) : ProtocolHandler<M2C_GetDungeonData>
{
    public override void Handle(M2C_GetDungeonData protocol) => maps.Receive(protocol);
}
