using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

/// <summary>An attempt to capture a monster.</summary>
public class CapturedCheck : ProtocolBase
{
    public uint uEnemyID;

    /// <summary>The chance that was rolled, per mille.</summary>
    public int prob;
}
