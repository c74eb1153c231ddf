using Norv.Settings;
using static GameCore.SysValSetting;

namespace GameCore;

/// <remarks>What follows on something: values that must not fall from level to level, and rows that wait for earlier ones.</remarks>
public static partial class SettingNotes
{
    private static IEnumerable<string> FindFalls(GameSettingContext tables, HashSet<object> misread)
    {
        // Values above the highest level are never used.
        var (growth, strength) = (Highest(ID.CharacterMaxLv), Highest(ID.BadgeMaxLv_N, ID.BadgeMaxLv_R, ID.BadgeMaxLv_SR, ID.BadgeMaxLv_SSR));
        return
        [
            .. tables.Exps.Where(exp => exp.Id <= growth).SelectMany(exp => Falls(exp, "ap_limit", tables.Exps.Find(exp.Id - 1)?.ApLimit ?? 0, exp.ApLimit)),
            .. tables.BadgeMainAbles.SelectMany(able => Enumerable.Range(1, Math.Min((int)strength, able.ValueList.Count - 1))
                .SelectMany(level => Falls(able, $"value{level}", able.ValueList[level - 1], able.ValueList[level]))),
        ];

        uint Highest(params ID[] ids) => tables.SysValS.SelectMany(value => NumberOf(value, ids)).DefaultIfEmpty().Max();

        string[] Falls(ISettingEntry row, string field, float before, float value) => value >= before || misread.Contains(row) ? [] :
            [FormattableString.Invariant($"{SettingDataException.PlaceOf(row)}, {field}: {value} is less than {before}, the value of the level before.")];
    }

    /// <summary>Of rows that the game counts until one is missing.</summary>
    private static IEnumerable<string> FindGap<TRow>(IEnumerable<TRow> rows, uint first = 1)
        where TRow : IIndexableSettingEntry<uint>
    {
        var ids = rows.Select(row => row.Index).ToHashSet();
        return rows.Where(row => row.Index > first && !ids.Contains(row.Index - 1)).OrderBy(row => row.Index).Take(1)
            .Select(row => $"{SettingDataException.PlaceOf(row)}: the game reads no further than to the gap before it. There is no row {row.Index - 1}.");
    }

    /// <summary>Names all rows of a ring, since any of them may hold the slip.</summary>
    private static IEnumerable<string> FindRings<TRow>(
        SettingDictionary<uint, TRow> rows, Func<TRow, uint[]> getEarlier, string mistake = "it waits for itself")
        where TRow : class, IIndexableSettingEntry<uint>
    {
        foreach (var row in rows)
        {
            List<uint> earlier = [.. getEarlier(row)];
            for (var i = 0; i < earlier.Count; i++)
                earlier.AddRange(rows.Find(earlier[i]) is { } next ? [.. getEarlier(next).Except(earlier)] : Array.Empty<uint>());
            if (earlier.Contains(row.Index))
                yield return $"{SettingDataException.PlaceOf(row)}: {mistake}, by way of {string.Join(" and ", getEarlier(row))}.";
        }
    }
}
