namespace GameCore.BattleGameCore;

public enum BattleCommand : byte
{
    None = 0,
    PlaceHero = 1,
    PlaceMonster = 2,

    /// <summary>Moves are not recorded: the cells of the other commands tell of them.</summary>
    Move = 3,

    Atk = 4,
    Skill = 5,
}
