/*
 * Carries a player's arena data without any result code; it may be null.
 */
using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

public class M2C_UpdateMonsterPvp : ProtocolBase
{
    public MonsterPvpPlayerData? UpdatePvpPlayerData;
}
