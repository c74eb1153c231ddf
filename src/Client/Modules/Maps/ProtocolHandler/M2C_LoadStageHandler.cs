/*
 * Loads the player's stages into the map manager, which then reports its data as ready.
 */
using GameCore.MapGameCore;

namespace Assets.Modules.Maps.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadStage>))]
public class M2C_LoadStageHandler(MapManager maps) : ProtocolHandler<M2C_LoadStage>
{
    public override void Handle(M2C_LoadStage protocol) => maps.LoadData(protocol.Datas);
}
