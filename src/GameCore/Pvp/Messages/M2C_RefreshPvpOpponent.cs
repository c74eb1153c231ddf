/*
 * Answers an exchange of opponents; an unset result of 0 reads as RefreshCntNotEnough, and the
 * player data may be null.
 */
using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

public class M2C_RefreshPvpOpponent : ProtocolBase
{
    /// <summary>A <see cref="Result"/>.</summary>
    public byte result;

    public MonsterPvpPlayerData? MonsterPvpPlayer;

    public enum Result : byte
    {
        RefreshCntNotEnough = 0,
        Success = 1,
    }
}
