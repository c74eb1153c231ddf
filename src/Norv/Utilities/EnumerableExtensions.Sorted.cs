/*
 * Searches sorted lists by halving and cuts key ranges out of a SortedList. Range, RangeKey and
 * RangeValue share FindRange, which turns two bounds into a run of indexes by calling BinarySearch
 * twice. The list must already be sorted by the comparer that is passed in.
 */
namespace Norv.Utilities;

public static partial class EnumerableExtensions
{
    /// <summary>The index of the value, or the complement of the index where it would be inserted.</summary>
    public static int BinarySearch<T>(this IList<T> list, T value, int index, int length, IComparer<T> comparer)
    {
        ArgumentNullException.ThrowIfNull(list);
        // An empty list or stretch ends here too, with the complement of the list's end, not of
        // index.
        if (index >= list.Count || index < 0 || length <= 0)
            return ~list.Count;
        var low = index;
        var high = index + Math.Min(length, list.Count - index) - 1;
        while (low <= high)
        {
            // Halving the distance rather than the sum keeps large indexes from overflowing.
            var middle = low + ((high - low) / 2);
            var order = comparer.Compare(list[middle], value);
            if (order == 0)
                return middle;
            if (order < 0)
                low = middle + 1;
            else
                high = middle - 1;
        }
        // Here low is the first entry above the value: 25 in 10, 20, 30 gives ~2, which is -3.
        return ~low;
    }

    /// <summary>The entries whose keys lie between the bounds, both included.</summary>
    public static List<KeyValuePair<TKey, TValue>> Range<TKey, TValue>(this SortedList<TKey, TValue> sortedList, TKey lower, TKey upper)
        where TKey : notnull =>
        sortedList.FindRange(lower, upper).Select(i => KeyValuePair.Create(sortedList.GetKeyAtIndex(i), sortedList.GetValueAtIndex(i))).ToList();

    public static List<TKey> RangeKey<TKey, TValue>(this SortedList<TKey, TValue> sortedList, TKey lower, TKey upper)
        where TKey : notnull =>
        sortedList.FindRange(lower, upper).Select(sortedList.GetKeyAtIndex).ToList();

    public static List<TValue> RangeValue<TKey, TValue>(this SortedList<TKey, TValue> sortedList, TKey lower, TKey upper)
        where TKey : notnull =>
        sortedList.FindRange(lower, upper).Select(sortedList.GetValueAtIndex).ToList();

    private static IEnumerable<int> FindRange<TKey, TValue>(this SortedList<TKey, TValue> sortedList, TKey lower, TKey upper)
        where TKey : notnull
    {
        var keys = sortedList.Keys;
        var start = keys.BinarySearch(lower, 0, keys.Count, sortedList.Comparer);
        if (start < 0)
            start = ~start;
        // Searching from start on gives an empty range when lower is above upper. For keys 10, 20,
        // 30 and bounds 15 to 30, start is 1 and end is 3, so indexes 1 and 2 result.
        var end = keys.BinarySearch(upper, start, keys.Count - start, sortedList.Comparer);
        // One past the last: a bound that is a key belongs to the range.
        end = end < 0 ? ~end : end + 1;
        return Enumerable.Range(start, Math.Max(end - start, 0));
    }
}
