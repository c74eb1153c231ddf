/*
 * Passes a changed stage to the map manager, which also reports it to AppsFlyer unless null.
 */
using GameCore.MapGameCore;

namespace Assets.Modules.Maps.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateStage>))]
public class M2C_UpdateStageHandler(MapManager maps) : ProtocolHandler<M2C_UpdateStage>
{
    public override void Handle(M2C_UpdateStage protocol) => maps.UpdateStage(protocol.datas);
}
