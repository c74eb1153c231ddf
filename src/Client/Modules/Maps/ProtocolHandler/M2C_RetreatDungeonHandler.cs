using GameCore.MapGameCore;

namespace Assets.Modules.Maps.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_RetreatDungeon>))]
public class M2C_RetreatDungeonHandler(MapManager maps) : ProtocolHandler<M2C_RetreatDungeon>
{
    // The screen that left the dungeon takes the character over, once it has shown what was lost.
    public override void Handle(M2C_RetreatDungeon protocol) => maps.Receive(protocol);
}
