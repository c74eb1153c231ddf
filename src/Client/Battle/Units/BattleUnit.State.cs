namespace BattleSpace;

public partial class BattleUnit
{
    /// <summary>What a unit's figure is doing.</summary>
    public enum State
    {
        Wait = 0,
        Move = 1,
        Jump = 2,
        Hurt = 3,
        TimeLine = 4,
        Atk = 5,
        Charge = 6,
        Vectory = 7,
        Other = 8,
    }
}
