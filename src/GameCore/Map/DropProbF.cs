namespace GameCore.MapGameCore;

/// <summary>An item of a drop group; one without a chance is only shown.</summary>
public record struct DropProbF(uint uItemId, float fProb);
