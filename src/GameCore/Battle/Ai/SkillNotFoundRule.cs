namespace GameCore.BattleGameCore;

/// <summary>What to do when the named skill cannot be used.</summary>
public enum SkillNotFoundRule : byte
{
    None = 0,
    FailForIdNotFound = None,

    /// <summary>Take another skill of the same kind.</summary>
    AutoSelect = 1,
}
