/*
 * Answers a retreat with dungeon records and, optionally, the character's new data.
 */
using GameCore.CharactersGameCore;
using Norv.Network.Protocols;

namespace GameCore.MapGameCore;

public class M2C_RetreatDungeon : ProtocolBase
{
    public DungeonData[] Datas = [];
    public CharacterData? UpdateCharacterData;
}
