namespace Assets.Modules.Battle;

/// <summary>One step of a path.</summary>
/// <param name="WayType">How the unit leaves the cell that it stands on.</param>
public readonly record struct MoveStep(MoveDirect Direct, WayType WayType);
