namespace Norv.Utilities;

public static partial class AStar
{
    /// <summary>The graph as its caller sees it; also says which nodes are equal.</summary>
    public interface INodeTable<TNode> : IEqualityComparer<TNode>
    {
        IEnumerable<TNode> All { get; }

        /// <summary>Estimated cost from a to b.</summary>
        int H(TNode a, TNode b);

        /// <summary>Cost of the step from a to its neighbour b.</summary>
        int G(TNode a, TNode b);

        IEnumerable<TNode> GetNeighbors(TNode node);
    }
}
