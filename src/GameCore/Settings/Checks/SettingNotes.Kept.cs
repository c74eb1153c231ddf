using GameCore.MapGameCore;
using Norv.Settings;

namespace GameCore;

/// <remarks>Ids that were copied with their row, and that nobody changed.</remarks>
public static partial class SettingNotes
{
    private static IEnumerable<string> FindKeptIds(GameSettingContext tables)
    {
        var people = tables.Villages.SelectMany(village => village.NpcObjs).ToArray();
        var said = people.SelectMany(OwnLines).Concat(tables.VillageDialogs.SelectMany(line => line.NextDialogs)).ToHashSet();
        return
        [
            // The rows of a hero's stars begin with its id.
            .. FindKept(tables.Heros, "row of hero_status.xml", hero => hero.Id * 10,
                hero => [hero.statusId1, hero.statusId2, hero.statusId3, hero.statusId4, hero.statusId5], Has(tables.HeroStatus)),
            // Whoever catches the new monster would get the old one. One that can't be caught itself may well stand for another.
            .. FindKept(tables.Enemys, "monster_id", enemy => enemy.Id / 1000, enemy => [enemy.MonsterId], id => tables.Monsters.Find(id)?.BattleCapture == Solution.YES),
            .. FindKept(tables.Quests, "line in village_dialog.xml", _ => 0, quest => [.. LinesOf(quest)], line => tables.VillageDialogs.Find(line) != null && !said.Contains(line)),
            .. from village in tables.Villages
               from person in village.NpcObjs
               from id in OwnLines(person)
               // With a next line it may be a talk of both.
               where tables.VillageDialogs.Find(id) is { NextDialogs: [] }
               let speaker = village.NpcObjs.FirstOrDefault(other => other != person && other.Id == tables.VillageDialogs.Find(id)!.HeroId)
               where speaker != null && OwnLines(speaker).Contains(id)
               select $"{SettingDataException.PlaceOf(village)}, npc_id {person.Id}: line {id} in village_dialog.xml is what {speaker.Name} says.",
        ];
    }

    private static IEnumerable<uint> OwnLines(NpcObj person) => person.NormalDialogs.Concat(person.MoreDialogs);

    /// <summary>
    /// Finds rows that name the same as the one before them, though their other ids have moved on, and what lies as far ahead
    /// is there and named by nobody. Many rows rightly share what they name, and then nothing is left over.
    /// </summary>
    /// <param name="numberOf">The row's own number, if that of what it names moves on with it, or 0.</param>
    /// <param name="named">As many for each row; 0 for none.</param>
    public static IEnumerable<string> FindKept<TRow>(
        IEnumerable<TRow> rows, string what, Func<TRow, uint> numberOf, Func<TRow, uint[]> named, Func<uint, bool> exists)
        where TRow : ISettingEntry
    {
        (TRow Row, uint[] Ids)[] all = [.. rows.Select(row => (row, named(row)))];
        var used = all.SelectMany(row => row.Ids).ToHashSet();
        return
            from pair in all.Zip(all.Skip(1), (before, row) => (Before: before, After: row))
            let ids = pair.Before.Ids.Zip(pair.After.Ids).Where(id => id is { First: not 0, Second: not 0 }).ToArray()
            let steps = ids.Append((First: numberOf(pair.Before.Row), Second: numberOf(pair.After.Row))).Where(id => id.Second > id.First).Select(id => id.Second - id.First)
            from kept in ids.Where(id => id.First == id.Second).Select(id => id.First).Distinct()
            let own = steps.Select(step => kept + step).FirstOrDefault(next => exists(next) && !used.Contains(next))
            where own != 0
            select $"{SettingDataException.PlaceOf(pair.After.Row)}: the row before it has the {Name(what, kept)} too, and no row has {own}.";
    }
}
