namespace Vyr.Engine;

/// <summary>
/// Keeps rows, columns, grids and fitted boxes in order: once in each frame in which anything changed, and on demand.
/// </summary>
public static class Arranging
{
    // Sizes go up the tree and widths come down again; what has not settled by then never will.
    private const int MostRounds = 6;

    private static readonly List<Arrangement> Members = [];
    private static int _touches;
    private static int _structure;
    private static long _seen = -1;

    static Arranging() => Loop.Layout += Now;

    private static long State => (long)_touches + Changes.Structure + Changes.Places;

    /// <summary>
    /// Brings everything to its place at once, for code that reads sizes, or scrolls, right after it filled a list.
    /// </summary>
    public static void Now()
    {
        for (var round = 0; round < MostRounds && _seen != State; round++)
        {
            if (_structure != Changes.Structure)
                Sort();
            _seen = State;
            for (var i = 0; i < Members.Count; i++)
                Members[i].Run();
        }

        _seen = State;
    }

    /// <summary>Says that a preferred size may have changed.</summary>
    public static void Touch() => _touches++;

    internal static void Add(Arrangement member)
    {
        Members.Add(member);
        _structure = Changes.Structure - 1;
    }

    internal static void Remove(Arrangement member) => Members.Remove(member);

    /// <summary>Inner ones first, since outer ones depend on their sizes.</summary>
    private static void Sort()
    {
        _structure = Changes.Structure;
        foreach (var member in Members)
            member.Depth = DepthOf(member.Object);
        Members.Sort(static (a, b) => a.Depth != b.Depth ? b.Depth - a.Depth : (a is Fit ? 0 : 1) - (b is Fit ? 0 : 1));
    }

    private static int DepthOf(SceneObject target)
    {
        var depth = 0;
        for (var above = target.Parent; above != null; above = above.Parent)
            depth++;
        return depth;
    }
}
