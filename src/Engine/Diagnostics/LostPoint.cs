namespace Vyr.Engine;

/// <summary>Tells numbers that have lost a point, and can be read all the same: nobody writes 05, but 0.5.</summary>
internal static class LostPoint
{
    public static bool IsIn(string number) => number.TrimStart('-') is ['0', >= '0' and <= '9', ..] digits && !digits.Contains('.') && digits.Trim('0') != "";
}
