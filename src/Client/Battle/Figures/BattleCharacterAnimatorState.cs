namespace BattleSpace;

/// <summary>The letters that a figure's states begin with: wait, run, charge, hurt, jump, in the air, victory, attack.</summary>
public enum BattleCharacterAnimatorState : byte
{
    w = 0,
    r = 1,
    c = 2,
    h = 3,
    j = 4,
    jl = 5,
    v = 6,
    a = 7,
}
