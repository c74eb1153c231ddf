namespace Vyr.Units;

/// <summary>Names of pictures that stand in a row, one for each rank from 0.</summary>
internal static class Ranked
{
    /// <summary>The pictures are numbered from 1; a rank without one has no name.</summary>
    public static string Name(string name, int rank, int count) => rank >= 0 && rank < count ? $"{name}{rank + 1}" : "";
}
