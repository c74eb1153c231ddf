namespace GameCore.BattleGameCore;

/// <summary>Which skill is tried first.</summary>
public enum SkillSelectRule : byte
{
    None = 0,
    LessRap = 1,
    MoreEffect = 2,
    MoreRange = 3,
    ElementSuperior = 4,
}
