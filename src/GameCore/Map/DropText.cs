using System.Globalization;

namespace GameCore.MapGameCore;

/// <summary>Reads drop columns: entries of a number and its chance joined by "#", separated by "/".</summary>
internal static class DropText
{
    /// <summary>An entry without a chance gets 0; a malformed one is left out.</summary>
    public static IEnumerable<(uint Value, float Prob)> Parse(string? text)
    {
        foreach (var piece in (text ?? "").Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = piece.Split('#');
            if (!uint.TryParse(parts[0], CultureInfo.InvariantCulture, out var value))
                continue;
            if (parts.Length == 1)
                yield return (value, 0);
            else if (parts.Length == 2 && float.TryParse(parts[1], CultureInfo.InvariantCulture, out var prob) && prob > 0)
                yield return (value, prob);
        }
    }
}
