namespace Vyr.Engine;

/// <summary>Tells numbers that have lost a point or a digit, and can be read all the same: nobody writes 05 or 0., but 0.5.</summary>
internal static class LostPoint
{
    public static bool IsIn(string number) => number.TrimStart('-') is ['0', >= '0' and <= '9', ..] or [.., >= '0' and <= '9', '.'];
}
