using Norv.Utilities;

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
    [NotStored]
    public List<BattleEventEx> WinEventList = [];

    [NotStored]
    public List<BattleEventEx> LoseEventList = [];

    /// <summary>Whoever has no unit left loses.</summary>
    public static BattleFinishCondition Empty => new()
    {
        WinCondition = [ResultCondition.ForceAllDead, ResultCondition.None],
        LoseCondition = [ResultCondition.ForceAllDead, ResultCondition.None],
        WinParam = [0, 0],
        LoseParam = [0, 0],
    };

    /// <summary>A condition may win or lose the battle before the stage's limit of rounds does. 0 stands for no limit.</summary>
    public int GetLastRound(int limit) => WinCondition.Zip(WinParam).Concat(LoseCondition.Zip(LoseParam))
        .Where(end => end is { First: ResultCondition.Round, Second: > 0 }).Select(end => end.Second - 1)
        .Concat(limit > 0 ? [limit] : []).DefaultIfEmpty().Min();

    /// <summary>What wins or loses a battle. The comments name the parameter.</summary>
    public enum ResultCondition : byte
    {
        None = 0,
        ForceAllDead = 1,

        /// <summary>A hero.</summary>
        SpecificDeadforHeroXml = 2,

        /// <summary>An enemy.</summary>
        SpecificDeadforEnemyXml = 3,

        /// <summary>A round.</summary>
        Round = 4,

        /// <summary>An event.</summary>
        PointsAll = 5,

        /// <summary>An event.</summary>
        PointsOne = 6,
    }
}
