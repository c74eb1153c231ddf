namespace Assets.Modules.Battle;

/// <summary>When an event of the board happens.</summary>
public enum EventCondition : byte
{
    Round = 0,
    AllEnemyNum = 1,
    AllPlayerNum = 2,
    EnemyHPRate = 3,
    PlayerEnemyHpRate = 4,
    PlayerHeroHpRate = 5,

    /// <summary>Together with another event.</summary>
    ForID = 6,
}
