namespace Norv.Utilities;

public static partial class EnumerableExtensions
{
    /// <summary>Swaps each element from start up to (not including) index count with one of the same stretch, drawn in index order.</summary>
    public static void Shuffle<T>(this IList<T> list, int start, int count, RandomSource random)
    {
        for (var i = start; i < count; i++)
        {
            var other = start + Probability.GetRandomInt(random, count - start);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }
}
