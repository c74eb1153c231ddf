/*
 * Each SpinOnce picks its wait from Count, which lives in this struct, so a loop must keep one
 * variable; a copy would back off separately.
 */
namespace Norv.Utilities;

/// <summary>Back-off of a waiting loop: spins at first, then gives its time slice away.</summary>
public struct SpinWait
{
    public static readonly bool IsSingleProcessor = Environment.ProcessorCount == 1;

    private const int YieldThreshold = 10;

    public int Count { get; private set; }

    public void SpinOnce()
    {
        if (Count > YieldThreshold || IsSingleProcessor)
        {
            var n = Count >= YieldThreshold ? Count - YieldThreshold : Count;
            // With several processors, counts 0 to 10 spin; count 14 gives n = 4 and Sleep(0),
            // count 29 gives n = 19 and Sleep(1).
            if (n % 20 == 19)
                Thread.Sleep(1);
            else if (n % 5 == 4)
                Thread.Sleep(0);
            else
                Thread.Yield();
        }
        else
        {
            Thread.SpinWait(4 << Count);
        }
        // Going back to 10 instead of overflowing keeps a negative count out of the shift and the
        // remainders.
        Count = Count == int.MaxValue ? YieldThreshold : Count + 1;
    }
}
