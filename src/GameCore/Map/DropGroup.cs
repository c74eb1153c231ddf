namespace GameCore.MapGameCore;

/// <summary>What a stage may drop together: one of the items, in one of the counts.</summary>
/// <param name="Index">The number of the column pair that it came from, from 1 on.</param>
public record DropGroup(int Index, IReadOnlyList<DropProbF> DropProbs, IReadOnlyList<DropCountProbF> DropCountProbs);
