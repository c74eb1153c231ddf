using GameCore.MapGameCore;

namespace Vyr.World;

/// <summary>An optional goal of a stage, and whether the player has met it.</summary>
/// <param name="Index">Its place among the stage's known goals, under which records keep it.</param>
public readonly record struct StageGoal(StageOpinionSetting Setting, int Index, bool IsPassed);
