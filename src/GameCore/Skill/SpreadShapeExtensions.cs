namespace GameCore.SkillGameCore;

public static class SpreadShapeExtensions
{
    /// <summary>Whether a skill of this shape carries its user through what it aims at.</summary>
    public static bool IsDash(this SpreadShape shape) => shape is SpreadShape.ShiftAttack_LookTerrain or SpreadShape.ShiftAttack_NotLookTerrain;
}
