using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

public class C2M_BattleStart : ProtocolBase
{
    /// <summary>0 for the monster arena.</summary>
    public uint uStageID;

    public BattleType battleType;

    /// <summary>The opponent in the monster arena.</summary>
    public Guid deferCharacterId;
}
