/*
 * Tests the route search on small graphs without a map. Places, neighbours and lengths are handed
 * in as an array and two functions, so each graph fits into a string or a formula.
 */
using MapSpace;

namespace Client.Tests.World.Map;

public class RouteSearchTests
{
    /// <param name="links">"ab1": from a to b, 1 long.</param>
    [Theory]
    [InlineData("ab1 ac1 bz5 cz1", "acz")]
    [InlineData("ab1 ac2 bz2 cz1", "acz")]
    [InlineData("ac2 ab1 bz2 cz1", "abz")]
    [InlineData("ab1 bc1 ca1 ad9 dz1 cz1", "abcz")]
    [InlineData("ab1 zb1", "")]
    public void The_shortest_way_wins_and_of_equal_ones_the_later(string links, string way)
    {
        var places = "abcdz".ToDictionary(letter => letter, letter => $"{letter}");
        var all = links.Split(' ');
        var found = RouteSearch.Shortest(
            [places['a']], places['z'], from => all.Where(link => link[0] == from[0]).Select(link => places[link[1]]),
            (from, to) => all.First(link => link[..2] == from + to)[2] - '0');
        Assert.Equal(way, string.Concat(found));
    }

    [Fact]
    public void Each_of_200_densely_linked_places_is_looked_at_once()
    {
        var places = Enumerable.Range(0, 200).Select(i => (object)i).ToArray();
        var looks = 0;
        var found = RouteSearch.Shortest([places[0]], places[199], Around, (_, _) => 1);
        // The grid is 20 wide and 10 high: the start, 19 steps across and 9 down.
        Assert.Equal(1 + 19 + 9, found.Count);
        Assert.InRange(looks, 1, 200);

        IEnumerable<object?> Around(object place)
        {
            // Counts calls, as only the Select below is lazy.
            looks++;
            var i = (int)place;
            // Place 0 yields null, 1, null, 20: ElementAtOrDefault turns indexes outside the array
            // into null.
            return new[] { i % 20 > 0 ? i - 1 : -1, i % 20 < 19 ? i + 1 : -1, i - 20, i + 20 }.Select(places.ElementAtOrDefault);
        }
    }
}
