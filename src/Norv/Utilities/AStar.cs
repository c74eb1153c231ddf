/*
 * Finds a path by A*: F keeps each node's cost so far in g and its estimated total in f, and
 * expands the open node with the lowest total until that node is the goal. The map cameFrom
 * records the step that led to each node, and ReconstructPath follows it back. Closed nodes are
 * not reopened, so the path is surely the shortest only if H never drops between neighbours by
 * more than G.
 */
namespace Norv.Utilities;

/// <summary>Best-first search for the shortest path.</summary>
public static partial class AStar
{
    /// <summary>The path from start to goal, both included; the start alone when the goal can't be reached.</summary>
    public static IEnumerable<TNode> F<TNode>(INodeTable<TNode> table, TNode start, TNode goal)
        where TNode : notnull
    {
        ArgumentNullException.ThrowIfNull(table);
        ArgumentNullException.ThrowIfNull(start);
        ArgumentNullException.ThrowIfNull(goal);
        // Distinct is needed because ToDictionary throws on a repeated key; int.MaxValue marks a
        // node not reached yet.
        var g = table.All.Distinct(table).ToDictionary(node => node, _ => int.MaxValue, table);
        if (!g.ContainsKey(start))
            throw new ArgumentOutOfRangeException(nameof(start), "start node not in data table.");
        if (!g.ContainsKey(goal))
            throw new ArgumentOutOfRangeException(nameof(goal), "goal node not in data table.");

        var f = new Dictionary<TNode, int>(g, table);
        var closed = new HashSet<TNode>(table);
        var open = new HashSet<TNode>(table) { start };
        var cameFrom = new Dictionary<TNode, TNode>(table);
        g[start] = 0;
        f[start] = table.H(start, goal);
        while (open.Count > 0)
        {
            // Of equally good nodes the last one: it is the deeper one as a rule.
            var current = open.Aggregate((best, node) => f[node] <= f[best] ? node : best);
            if (table.Equals(current, goal))
                return ReconstructPath(cameFrom, current);
            open.Remove(current);
            closed.Add(current);
            foreach (var neighbor in table.GetNeighbors(current))
            {
                if (closed.Contains(neighbor))
                    continue;
                var tentative = g[current] + table.G(current, neighbor);
                // Add gives false for a node that is already open, which then needs a cheaper way:
                // at cost 7, a new 5 replaces it and another 7 is skipped.
                if (!open.Add(neighbor) && tentative >= g[neighbor])
                    continue;
                cameFrom[neighbor] = current;
                g[neighbor] = tentative;
                f[neighbor] = tentative + table.H(neighbor, goal);
            }
        }
        return [start];
    }

    public static IEnumerable<TNode> ReconstructPath<TNode>(IReadOnlyDictionary<TNode, TNode> cameFrom, TNode current)
        where TNode : notnull
    {
        var path = new List<TNode> { current };
        // The start has no predecessor, so the walk ends there, with the goal first in the list.
        while (cameFrom.TryGetValue(current, out var previous))
            path.Add(current = previous);
        path.Reverse();
        return path;
    }
}
