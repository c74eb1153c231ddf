using GameCore.MapGameCore;
using Norv.Settings;

namespace GameCore;

/// <remarks>Ids that were copied with their row, and that nobody changed.</remarks>
public static partial class SettingNotes
{
    /// <summary>With fewer rows, two alike say nothing, and neither do they where more than one of so many share what they name.</summary>
    private const int EnoughRows = 4;

    private static IEnumerable<string> FindKeptIds(GameSettingContext tables) =>
    [
        .. FindKept(tables.Heros, "row of hero_status.xml", hero => [hero.statusId1, hero.statusId2, hero.statusId3, hero.statusId4, hero.statusId5], Has(tables.HeroStatus)),
        .. FindKept(tables.Heros, "skill group", hero => [hero.SkillGroupId1, hero.SkillGroupId2, hero.AoyiGroupId], AnyOf(tables.Skills, skill => skill.GroupID)),
        .. FindKept(tables.Quests, "line in village_dialog.xml", quest => [.. LinesOf(quest)], Has(tables.VillageDialogs)),
        .. from village in tables.Villages
           from person in village.NpcObjs
           from line in OwnLines(person)
           let speaker = village.NpcObjs.FirstOrDefault(other => other != person && other.Id == tables.VillageDialogs.Find(line)?.HeroId)
           where speaker != null && OwnLines(speaker).Contains(line)
           select $"{SettingDataException.PlaceOf(village)}, npc_id {person.Id}: line {line} in village_dialog.xml is what {speaker.Name} says.",
    ];

    private static IEnumerable<uint> OwnLines(NpcObj person) => person.NormalDialogs.Concat(person.MoreDialogs);

    /// <summary>
    /// Finds rows that name the same as the one before them, while nobody names one of the next: that must have been their own.
    /// Rows may share what they name, and then mostly many do, or nothing is left over.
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
            where naming.Length >= EnoughRows && naming.Length - naming.DistinctBy(row => row.Ids[column]).Count() <= naming.Length / EnoughRows
            let pairs = naming.Zip(naming.Skip(1), (before, row) => (Before: before.Ids[column], Id: row.Ids[column], row.Row)).ToArray()
            // As far from one to the next as between others.
            let steps = pairs.Where(pair => pair.Id > pair.Before).Select(pair => pair.Id - pair.Before).Distinct().Order().ToArray()
            from pair in pairs
            where pair.Id == pair.Before
            let own = steps.Select(step => pair.Id + step).FirstOrDefault(next => exists(next) && !used.Contains(next))
            where own != 0
            select $"{SettingDataException.PlaceOf(pair.Row)}: the row before it has the {Name(what, pair.Id)} too, and no row has {own}.";
    }
}
