namespace BattleSpace;

public partial class BattleBase
{
    /// <summary>What the tools write on every cell.</summary>
    public enum CellInfoType : byte
    {
        None = 0,
        Pos = 1,
        FourWay = 2,
        Height = 3,
    }
}
