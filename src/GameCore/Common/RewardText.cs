using System.Globalization;

namespace GameCore;

/// <summary>Reads the reward columns of quests: ids and counts, joined by "#", separated by "/".</summary>
internal static class RewardText
{
    /// <summary>The pieces are read as pairs whatever parts them; a pair that does not parse is left out.</summary>
    public static IEnumerable<(uint Id, int Count)> Parse(string? text)
    {
        foreach (var pair in (text ?? "").Split('#', '/').Chunk(2))
        {
            if (pair.Length == 2
                && uint.TryParse(pair[0], CultureInfo.InvariantCulture, out var id)
                && int.TryParse(pair[1], CultureInfo.InvariantCulture, out var count))
                yield return (id, count);
        }
    }
}
