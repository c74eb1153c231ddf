namespace Norv.Utilities;

/// <summary>Finds numbers that can be read and are hardly meant so: a point is missing, or a digit is there twice.</summary>
public static class Outlier
{
    private const int FewestOthers = 3;

    /// <summary>Sound ones have been up to three times as much as all that were there before.</summary>
    private const float Excess = 5;

    /// <returns>The value that is far more than all others of its kind, if there is one, and the largest of these.</returns>
    public static (T Odd, T Next)? Find<T>(IEnumerable<T> values, Func<T, float> sizeOf)
    {
        T[] sorted = [.. values.OrderByDescending(sizeOf)];
        return sorted.Length > FewestOthers && sizeOf(sorted[1]) > 0 && sizeOf(sorted[0]) > Excess * sizeOf(sorted[1]) ? (sorted[0], sorted[1]) : null;
    }
}
