namespace GameCore.SkillGameCore;

public static class SpreadShapeExtensions
{
    /// <summary>Whether a skill of this shape carries its user through what it aims at.</summary>
    public static bool IsDash(this SpreadShape shape) => shape is SpreadShape.ShiftAttack_LookTerrain or SpreadShape.ShiftAttack_NotLookTerrain;

    /// <summary>It runs away from its user, in one of four directions.</summary>
    public static bool IsStraight(this SpreadShape shape) => shape == SpreadShape.Line || shape.IsDash();
}
