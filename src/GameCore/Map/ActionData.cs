using System.Numerics;

namespace GameCore.MapGameCore;

/// <summary>One thing that a figure of a village does, and how often it chooses it.</summary>
public record ActionData(NpcAction PreAction, NpcAction Action, Vector2 OffSet, float Distance, float Speed, bool Mirror, int Prob);
