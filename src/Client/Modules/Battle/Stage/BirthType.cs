namespace Assets.Modules.Battle;

/// <summary>Who appears at a birth point.</summary>
public enum BirthType : byte
{
    /// <summary>The player places a unit there.</summary>
    Player = 0,

    Enemy = 1,
    Boss = 2,

    /// <summary>The third side.</summary>
    Other = 3,
}
