using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

/// <summary>An attempt to capture a monster.</summary>
public class CapturedCheck : ProtocolBase
{
    private const int Factor = 7;
    private const int Offset = 13;

    public uint uEnemyID;

    /// <summary>The chance that was rolled, per mille, as <see cref="Encode"/> gives it.</summary>
    public int prob;

    public static int Encode(int chance) => chance * Factor + Offset;

    public static int Decode(int prob) => (prob - Offset) / Factor;
}
