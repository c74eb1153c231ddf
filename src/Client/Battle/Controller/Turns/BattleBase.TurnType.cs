namespace BattleSpace;

public partial class BattleBase
{
    /// <summary>Whose turn it is.</summary>
    public enum TurnType : byte
    {
        PLAYER = 0,

        /// <summary>The player's monsters in a battle of monsters.</summary>
        PLAYERPET = 1,

        OTHER = 2,
        ENEMY = 3,
    }
}
