/*
 * Answers a claim of kill rewards; an unset result of 0 reads as NotHaveAnyCanReceive, and the
 * player data may be null.
 */
using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

public class M2C_ReceiveAllKillReward : ProtocolBase
{
    /// <summary>A <see cref="Result"/>.</summary>
    public byte result;

    public MonsterPvpPlayerData? UpdatePvpPlayerData;

    public enum Result : byte
    {
        NotHaveAnyCanReceive = 0,
        Success = 1,
    }
}
