namespace Assets.Modules.Battle;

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
