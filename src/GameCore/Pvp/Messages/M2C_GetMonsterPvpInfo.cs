/*
 * Answers with a result byte and nullable player data; an unset result of 0 reads as
 * CharacterError.
 */
using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

public class M2C_GetMonsterPvpInfo : ProtocolBase
{
    /// <summary>A <see cref="Result"/>.</summary>
    public byte result;

    public MonsterPvpPlayerData? MonsterPvpPlayer;

    public enum Result : byte
    {
        CharacterError = 0,
        Success = 1,
    }
}
