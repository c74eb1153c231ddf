/*
 * Examines one compiled object for numbers that look mistyped, and yields the attribute with what
 * is odd about it. Find goes from the written place attributes to scale and width, then to
 * component values. RoomCheck keeps the first finding for an attribute and judges the object's box
 * only if there was none, so a new finding here also silences that judgement.
 */
using System.Numerics;

namespace Vyr.Engine;

/// <summary>Finds numbers that have lost a point or a blank, or that leave a window of no use.</summary>
internal static class OddNumbers
{
    private static readonly string[] Places = ["at", "size", "fill", "position", "angles", "scale"];

    public static IEnumerable<(LayoutAttribute Place, string Lack)> Find(CompiledObject made, bool isOnScreen)
    {
        foreach (var name in Places)
        {
            if (made.Source.Find(name) is { } place && FindTorn(place.Value) is { } torn)
                yield return (place, Tell(torn));
        }

        if (isOnScreen && made.Scale is { } scale && IsHuge(scale) && made.Source.Find("scale") is { } growth)
            yield return (growth, "usual is 8 at the most.");

        // In a column, a text 48 wide is reported if another is exactly 480. WidthOf gives 0 for
        // anything but a text, which the test for more than 0 leaves out.
        if (made.Parent?.Find(typeof(Column)) != null && WidthOf(made) is > 0 and var width && made.Source.Find("size") is { } narrow
            && made.Parent.Children.Exists(text => WidthOf(text) == 10 * width))
            yield return (narrow, FormattableString.Invariant($"the text above or below it is {10 * width} wide. Is a digit missing?"));

        foreach (var component in made.Components)
        {
            foreach (var (member, value) in component.Values)
            {
                if (value is not (float or int or uint or Vector2 or Vector3 or Vector4 or float[]) || component.Source.Find(member.Name) is not { } written)
                    continue;
                // A torn number is not measured against the usual range as well; the bounds
                // themselves pass.
                if (FindTorn(written.Value) is { } torn)
                    yield return (written, Tell(torn));
                else if (isOnScreen && member.Usual is { } usual && value is float number && (number < usual.Least || number > usual.Most))
                    yield return (written, FormattableString.Invariant($"usual are {usual.Least} to {usual.Most}."));
            }
        }
    }

    /// <summary>A hundred times and more changes units of the world for those of the screen.</summary>
    public static bool IsHuge(Vector3 scale) => MathF.Max(MathF.Abs(scale.X), MathF.Abs(scale.Y)) is > 8 and < 100;

    private static float WidthOf(CompiledObject made) => made.Find(typeof(Text)) != null ? made.Place?.SizeDelta.X ?? 0 : 0;

    /// <summary>
    /// Cutting at the minus too splits "100%-48" into "100%" and "48", each tested alone; null
    /// means none was torn.
    /// </summary>
    private static string? FindTorn(string numbers) => Array.Find(numbers.Split(' ', '-'), LostPoint.IsIn);

    private static string Tell(string torn) => $"{torn} has lost a point, or a blank before or behind its 0.";
}
