using System.Text.Json.Serialization;

namespace Assets.Modules.Battle;

/// <summary>How a stage is won and lost.</summary>
public class BattleFinishCondition
{
    public ResultCondition[] WinCondition = [];
    public ResultCondition[] LoseCondition = [];

    // One for each condition.
    public int[] WinParam = [];
    public int[] LoseParam = [];

    // The events of the running battle that count.
    [JsonIgnore]
    public List<BattleEventEx> WinEventList = [];

    [JsonIgnore]
    public List<BattleEventEx> LoseEventList = [];

    /// <summary>Whoever has no unit left loses.</summary>
    public static BattleFinishCondition Empty => new()
    {
        WinCondition = [ResultCondition.ForceAllDead, ResultCondition.None],
        LoseCondition = [ResultCondition.ForceAllDead, ResultCondition.None],
        WinParam = [0, 0],
        LoseParam = [0, 0],
    };
}
