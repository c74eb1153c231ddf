/*
 * Checks the path search on small maps drawn as text, where a dot is open ground and # a wall.
 * Grid turns such a map into the node table that the search asks for nodes, neighbours, costs and
 * estimates.
 */
using Norv.Utilities;

namespace Norv.Tests.Utilities;

public class AStarTests
{
    [Fact]
    public void Finds_the_way_around_a_wall()
    {
        var grid = new Grid(
            "..#.",
            ".##.",
            "....");
        // The path holds both its ends. The wall leaves a single way, down the left side and along
        // the bottom row.
        Assert.Equal(
            [(0, 0), (0, 1), (0, 2), (1, 2), (2, 2), (3, 2), (3, 1), (3, 0)],
            AStar.F(grid, (0, 0), (3, 0)));
        Assert.Equal([(0, 0)], AStar.F(grid, (0, 0), (0, 0)));
        // The goal (2, 0) is a wall and so not among the nodes, which is an error, unlike an open
        // goal that can't be reached.
        Assert.Throws<ArgumentOutOfRangeException>(() => AStar.F(grid, (0, 0), (2, 0)));
    }

    /// <summary>
    /// The result looks the same as for a goal equal to the start, so a caller has to compare the
    /// last node with the goal.
    /// </summary>
    [Fact]
    public void An_unreachable_goal_gives_the_start_alone() =>
        Assert.Equal([(0, 0)], AStar.F(new Grid(".#."), (0, 0), (2, 0)));

    private sealed class Grid(params string[] rows) : AStar.INodeTable<(int X, int Y)>
    {
        public IEnumerable<(int X, int Y)> All =>
            rows.SelectMany((row, y) => row.Select((cell, x) => (cell, x, y))).Where(c => c.cell == '.').Select(c => (c.x, c.y));

        /// <summary>
        /// Each step costs 1 and there are no diagonals, so this distance never exceeds the real
        /// cost, which A* needs to find a shortest path.
        /// </summary>
        public int H((int X, int Y) a, (int X, int Y) b) => Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y);

        public int G((int X, int Y) a, (int X, int Y) b) => 1;

        /// <summary>
        /// Distance 1 means the four cells beside the node; walls are already missing from All.
        /// </summary>
        public IEnumerable<(int X, int Y)> GetNeighbors((int X, int Y) node) => All.Where(other => H(node, other) == 1);

        public bool Equals((int X, int Y) a, (int X, int Y) b) => a == b;

        public int GetHashCode((int X, int Y) node) => node.GetHashCode();
    }
}
