using GameCore.ItemsGameCore;

namespace HeroSpace;

/// <summary>One kind of experience item, and how many of it can still be used.</summary>
public readonly record struct ExpSupply(uint ItemId, uint Exp, int Count)
{
    /// <summary>Chooses among the first three kinds what gives the need with the least left over. If all don't suffice, all are used.</summary>
    public static List<ItemCnt> Choose(IReadOnlyList<ExpSupply> supplies, long need, out long total)
    {
        total = 0;
        if (need <= 0)
            return [];
        var all = supplies.Sum(supply => (long)supply.Exp * Math.Max(supply.Count, 0));
        if (all <= need)
        {
            total = all;
            return [.. supplies.Where(supply => supply.Count > 0).Select(supply => new ItemCnt(supply.ItemId, (uint)supply.Count))];
        }

        var (small, middle, large) = (supplies[0], supplies.ElementAtOrDefault(1), supplies.ElementAtOrDefault(2));
        var counts = FindLeast(small, middle, large, need, out var best);
        if (counts == default)
            return [];
        total = best;
        return
        [
            .. new[] { (small.ItemId, counts.A), (middle.ItemId, counts.B), (large.ItemId, counts.C) }
                .Where(entry => entry.Item2 > 0).Select(entry => new ItemCnt(entry.ItemId, (uint)entry.Item2)),
        ];
    }

    /// <summary>Of equal sums the one with the fewest of the large items wins.</summary>
    private static (long A, long B, long C) FindLeast(ExpSupply small, ExpSupply middle, ExpSupply large, long need, out long best)
    {
        best = int.MaxValue;
        (long A, long B, long C) found = default;
        for (long c = 0; c <= large.Count && c * large.Exp <= best; c++)
        {
            for (long b = 0; b <= middle.Count && (c * large.Exp) + (b * middle.Exp) <= best; b++)
            {
                var others = (c * large.Exp) + (b * middle.Exp);
                // The first count of small items that passes the need: more of them would only add to what is left over.
                var a = others > need ? 0 : small.Exp == 0 ? long.MaxValue : ((need - others) / small.Exp) + 1;
                if (a > small.Count || others + (a * small.Exp) >= best)
                    continue;
                best = others + (a * small.Exp);
                found = (a, b, c);
            }
        }

        return found;
    }
}
