namespace Vyr.Engine;

/// <summary>Counters that tell drawing and layout whether anything moved since they last looked.</summary>
internal static class Changes
{
    /// <summary>Counts up when objects or components are added, removed, reordered or switched.</summary>
    public static int Structure;

    /// <summary>Counts up when objects move, turn or change size.</summary>
    public static int Places;
}
