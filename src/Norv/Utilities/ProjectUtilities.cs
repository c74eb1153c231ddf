using Norv.Utilities;

namespace ProjectUtilities;

public static class Utility
{
    /// <summary>Always with one decimal, so that a running number does not jump.</summary>
    public static string ToHumanReadableDataSize(long byteCount)
    {
        var (value, unit) = DataSize.Scale(byteCount);
        return value.ToString("f1") + unit;
    }
}
