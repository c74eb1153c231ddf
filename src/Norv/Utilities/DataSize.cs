namespace Norv.Utilities;

internal static class DataSize
{
    private static readonly string[] Suffixes = [" B", " KB", " MB", " GB", " TB", " PB", " EB"];

    /// <summary>The count in its largest unit that it fills at least once, rounded to one decimal.</summary>
    public static (double Value, string Unit) Scale(long byteCount)
    {
        var power = 0;
        for (var rest = Math.Abs((double)byteCount); rest >= 1024; rest /= 1024)
            power++;
        return (Math.Round(byteCount / Math.Pow(1024, power), 1), Suffixes[power]);
    }
}
