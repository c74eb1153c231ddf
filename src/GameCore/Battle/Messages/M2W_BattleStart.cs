/*
 * Hands one battle start from server to server: whose it is, the stage and kind, and the same six
 * seeds that M2C_BattleStart carries.
 */
using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

/// <summary>Travels between the servers only.</summary>
public class M2W_BattleStart : ProtocolBase
{
    public Guid CharacterId;
    public uint uStageID;
    public BattleType battleType;
    public int StepSeed;
    public int BattleSeed;
    public int DropSeed;
    public int AppearSeed;
    public int BoxSeed;
    public int MonsterSeed;
}
