/*
 * Updates the character, if the reply carries one, before the map manager announces the dungeon,
 * so that listeners find the character up to date.
 */
using Assets.Modules.Characters;
using GameCore.MapGameCore;

namespace Assets.Modules.Maps.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_IntoDungeon>))]
public class M2C_IntoDungeonHandler(Character character, MapManager maps) : ProtocolHandler<M2C_IntoDungeon>
{
    public override void Handle(M2C_IntoDungeon protocol)
    {
        if (protocol.UpdateCharacterData != null)
            character.UpdateData(protocol.UpdateCharacterData);
        maps.Receive(protocol);
    }
}
