namespace Vyr.Engine;

/// <summary>Counters that tell drawing and layout whether anything moved since they last looked.</summary>
internal static class Changes
{
    /// <summary>Raised when objects are added, removed, reordered or switched.</summary>
    public static int Structure;
}
