/*
 * Answers an attempt to enter a dungeon with a result, dungeon records and an optional character
 * update.
 */
using GameCore.CharactersGameCore;
using Norv.Network.Protocols;

namespace GameCore.MapGameCore;

public class M2C_IntoDungeon : ProtocolBase
{
    /// <summary>A <see cref="ResultType"/>.</summary>
    public byte Result;
    public uint DungeonId;
    public DungeonData[] Datas = [];
    public CharacterData? UpdateCharacterData;

    /// <summary>
    /// Result is a plain byte, so comparing it needs a cast.
    /// </summary>
    public enum ResultType : byte
    {
        Success = 0,

        /// <summary>No entry is left.</summary>
        NoTime = 1,
    }
}
