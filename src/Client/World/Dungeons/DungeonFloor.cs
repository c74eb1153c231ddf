using GameCore.MapGameCore;

namespace MapSpace;

/// <summary>A floor as the open run finds it.</summary>
public sealed record DungeonFloor(uint Number, StageSetting Stage, bool IsCleared);
