namespace BattleSpace;

/// <summary>Whether a figure looks where its unit does, or always to one side of the screen.</summary>
public enum BattleCharAnimatorDirLR : byte
{
    Original = 0,
    UseLeftOnly = 1,
    UseRightOnly = 2,
}
