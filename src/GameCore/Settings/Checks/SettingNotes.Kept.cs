using Norv.Settings;

namespace GameCore;

/// <remarks>Ids that were copied with their row, and that nobody changed.</remarks>
public static partial class SettingNotes
{
    /// <summary>With fewer rows, two alike say nothing.</summary>
    private const int EnoughRows = 4;

    /// <summary>How far behind the copied id the right one is looked for.</summary>
    private const uint Reach = 100;

    private static IEnumerable<string> FindKeptIds(GameSettingContext tables) =>
    [
        .. FindKept(tables.Heros, "row of hero_status.xml", hero => [hero.statusId1, hero.statusId2, hero.statusId3, hero.statusId4, hero.statusId5], Has(tables.HeroStatus)),
        .. FindKept(tables.Heros, "skill group", hero => [hero.SkillGroupId1, hero.SkillGroupId2, hero.AoyiGroupId], AnyOf(tables.Skills, skill => skill.GroupID)),
        .. FindKept(tables.Quests, "line in village_dialog.xml", quest => [.. LinesOf(quest)], Has(tables.VillageDialogs)),
    ];

    /// <summary>
    /// Finds the only row that names the same as the one before it, while nobody names one of the next: that must have been its
    /// own. Rows may share what they name, and then mostly more than two do, or nothing is left over.
    /// </summary>
    /// <param name="named">As many for each row; 0 for none.</param>
    public static IEnumerable<string> FindKept<TRow>(IEnumerable<TRow> rows, string what, Func<TRow, uint[]> named, Func<uint, bool> exists)
        where TRow : ISettingEntry
    {
        (TRow Row, uint[] Ids)[] all = [.. rows.Select(row => (row, named(row)))];
        var used = all.SelectMany(row => row.Ids).ToHashSet();
        return
            from column in Enumerable.Range(0, all.Select(row => row.Ids.Length).DefaultIfEmpty().Max())
            let naming = all.Where(row => row.Ids[column] != 0).ToArray()
            where naming.Length >= EnoughRows && naming.DistinctBy(row => row.Ids[column]).Count() == naming.Length - 1
            from pair in naming.Zip(naming.Skip(1))
            let id = pair.Second.Ids[column]
            where pair.First.Ids[column] == id
            let own = Enumerable.Range(1, (int)Reach).Select(step => id + (uint)step).FirstOrDefault(next => exists(next) && !used.Contains(next))
            where own != 0
            select $"{SettingDataException.PlaceOf(pair.Second.Row)}: the row before it has the {Name(what, id)} too, and no row has {own}.";
    }
}
