/*
 * Checks the range queries on sorted lists and a ForEach that bears changes to its list.
 */
using Norv.Utilities;

namespace Norv.Tests.Utilities;

public class EnumerableExtensionsTests
{
    /// <summary>
    /// The gaps between the keys let a bound fall on a key or between two.
    /// </summary>
    private static readonly SortedList<int, string> Sorted = new() { [1] = "a", [3] = "b", [5] = "c", [7] = "d" };

    [Theory]
    [InlineData(2, 6, "3,5")]
    [InlineData(5, 5, "5")]
    [InlineData(0, 9, "1,3,5,7")]
    [InlineData(8, 9, "")]
    [InlineData(4, 4, "")]
    public void ARangeIncludesItsBounds(int lower, int upper, string keys)
    {
        Assert.Equal(keys, string.Join(',', Sorted.RangeKey(lower, upper)));
        Assert.Equal(keys, string.Join(',', Sorted.Range(lower, upper).Select(pair => pair.Key)));
        // A plain filter over all pairs gives the expected values.
        Assert.Equal(Sorted.Where(pair => pair.Key >= lower && pair.Key <= upper).Select(pair => pair.Value), Sorted.RangeValue(lower, upper));
    }

    [Fact]
    public void AnActionMayAddToTheListItWalks()
    {
        // A foreach over this collection would throw after the first Add. Here the added items are
        // visited too: 1, 2 and the added 1 each append one, which makes five; visiting only the
        // first two would end at four.
        IList<int> list = new System.Collections.ObjectModel.Collection<int> { 1, 2 };

        list.ForEach(item =>
        {
            if (list.Count < 5)
                list.Add(item);
        });

        Assert.Equal(5, list.Count);
    }
}
