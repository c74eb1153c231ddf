using GameCore.MapGameCore;
using Norv.Settings;

namespace GameCore;

/// <remarks>Rows that were copied, and in which a value stayed as it was, though only one may have it.</remarks>
public static partial class SettingNotes
{
    /// <param name="tables">Their indexes need not be built.</param>
    /// <param name="lines">Where the rows of summons stand, which share an id.</param>
    private static IEnumerable<string> FindDoubled(GameSettingContext tables, Dictionary<object, int> lines) =>
    [
        .. FindDoubledLevels(tables),
        .. FindDoubledPairs(tables),
        .. FindDoubledFloors(tables),
        .. from row in tables.DrawCard
           group row by (row.GroupId, row.HeroXid) into same
           from other in same.Skip(1)
           select $"{SettingDataException.PlaceOf(other)}, line {lines[other]}: hero {other.HeroXid} is in this pool already.",
        .. FindDoubled(tables.WarHonorRewards, "honor", prize => prize.Honor),
        .. FindDoubled(tables.Badges.Where(badge => badge.ItemId != 0), "item_id", badge => badge.ItemId),
    ];

    private static IEnumerable<string> FindDoubled<TRow, TValue>(IEnumerable<TRow> rows, string field, Func<TRow, TValue> valueOf)
        where TRow : IIndexableSettingEntry<uint> =>
        from row in rows
        group row by valueOf(row) into same
        from other in same.Skip(1)
        select $"{SettingDataException.PlaceOf(other)}: #{same.First().Index} has the {field} {same.Key} already.";

    /// <summary>Mostly one of them has the skill group of another skill.</summary>
    private static IEnumerable<string> FindDoubledLevels(GameSettingContext tables) =>
        from skill in tables.Skills
        where skill.GroupID != 0
        group skill by (skill.GroupID, skill.Level) into same
        from other in same.Skip(1)
        select $"{SettingDataException.PlaceOf(other)}: skill group {same.Key.GroupID} has a level {same.Key.Level} already, #{same.First().Id}.";

    /// <summary>Only the first of them counts, and the pair that was meant always fails.</summary>
    private static IEnumerable<string> FindDoubledPairs(GameSettingContext tables) =>
        from fusion in tables.MonsterFusions
        group fusion by (Math.Min(fusion.Material1, fusion.Material2), Math.Max(fusion.Material1, fusion.Material2)) into same
        from other in same.Skip(1)
        select $"{SettingDataException.PlaceOf(other)}: #{same.First().Id} has the same two monsters.";

    /// <summary>A floor may have several stages, but mostly its row was copied, and the number stayed.</summary>
    private static IEnumerable<string> FindDoubledFloors(GameSettingContext tables) =>
        from dungeon in tables.Dungeons
        from floor in dungeon.DungeonFloorDatas.Where(floor => floor.ClearCondition == FloorData.ClearCond.Must).GroupBy(floor => floor.FloorNum)
        where floor.Skip(1).Any()
        select $"{SettingDataException.PlaceOf(dungeon)}: floor {floor.Key} is there twice. If it has several stages, write clear_cond=\"SelectOne\" for them.";
}
