using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

/// <summary>Wins a stage again without playing it.</summary>
public class C2M_BattleSkip : ProtocolBase
{
    public uint uStageID;
    public uint SkipCount;
    public uint TargetEquipId;

    /// <summary>The item that the player is after.</summary>
    public uint TargetMaterialItemId;

    /// <summary>How likely each enemy of the stage appears.</summary>
    public EnemyAppearProb[] StageEnemyAppearProb = [];
}
