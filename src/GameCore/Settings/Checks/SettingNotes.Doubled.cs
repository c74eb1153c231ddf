/*
 * Finds values that occur more than once where a single row, or a single entry of a row, should
 * have them, and writes a sentence for each. Rows are grouped by the value in question, and
 * usually the first in table order counts as its holder while the later ones are reported against
 * it. Twice looks within the list of one row instead. Values that mean unset, such as an item_id
 * of 0, are filtered out before grouping. Rows of summons share an id, so their notes add a line
 * number, and lines must contain each repeated row or the lookup throws.
 */
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using GameCore.PvpGameCore;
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
        .. from product in tables.IAPs
           where product.ProductId != ""
           group product by (product.PayPlatform, product.ProductId) into same
           from other in same.Skip(1)
           select $"{SettingDataException.PlaceOf(other)}: #{same.First().GroupId} has the product_id {other.ProductId} already.",
        .. from product in tables.IAPs
           group product by (product.GroupId, product.PayPlatform) into same
           where same.Skip(1).Any()
           select $"{SettingDataException.PlaceOf(same.First())}: {string.Join(" and ", same.Select(product => product.Name))} have this group_id, which counts as one product.",
        .. FindDoubled(tables.WarHonorRewards, "honor", prize => prize.Honor),
        .. FindDoubled(tables.Badges.Where(badge => badge.ItemId != 0), "item_id", badge => badge.ItemId),
        .. FindDoubled(tables.HeroEquips.Where(piece => piece.ItemId != 0), "item_id", piece => piece.ItemId),
        // Their first item stands for all of them.
        .. FindDoubled(tables.Items.Where(item => item.ItemFunction is ItemFunction.CharacterFrag or ItemFunction.SkillFrag or ItemFunction.Badge or ItemFunction.Equip),
            "effect_type and effect_value1", item => $"{item.ItemFunction} {item.FuncValue1}"),
        .. FindDoubled(tables.Heros.Where(hero => hero.SortNum != 0), "sort_num", hero => hero.SortNum),
        // Another guise of a hero has a full name of its own, with the same name in it.
        .. from hero in HeroesOfPlayers(tables)
           group hero by hero.Name into same
           from other in same.Skip(1)
           where other.FullName == same.First().FullName || !other.FullName.Contains(other.Name, StringComparison.Ordinal)
           select $"{SettingDataException.PlaceOf(other)}: #{same.First().Id} has the name {same.Key} already.",
        .. FindDoubled(tables.Monsters.Where(monster => monster.SortNum != 0), "sort_num", monster => monster.SortNum),
        .. FindDoubled(tables.HeroEquipCombines, "group and equip_class", slot => $"{slot.Group} {slot.EquipClass}"),
        .. FindDoubled(tables.BadgeTitleCombines, "prefix_id and suffix_id", title => $"{title.PrefixId} {title.SuffixId}"),
        .. FindDoubled(tables.HeroRelationship, "heroes", pair => string.Join(" and ", (pair.RelationshipHeroIds ?? []).Order())),
        .. FindDoubled(tables.StageAreas.Where(area => area.Show), "place", area => FormattableString.Invariant($"({area.PositionX}, {area.PositionY})")),
        .. FindDoubled(tables.MonsterPvpHonorCalcS, "hierarchy", row => row.hierarchy),
        .. FindDoubled(tables.MonsterPvpAccumulationRewards, "data_type and point_cnt", chest => $"{chest.dataType} {chest.PointCnt}"),
        .. FindDoubled(tables.MonsterPvpHierarchyRewards.Where(tier => tier.subHierarchy != SubHierarchy.Rank), "hierarchy and sub_hierarchy",
            tier => $"{tier.hierarchy} {tier.subHierarchy}"),
        .. FindDoubledEntries(tables),
    ];

    /// <summary>What a row lists twice.</summary>
    private static IEnumerable<string> FindDoubledEntries(GameSettingContext tables) =>
    [
        .. Twice(tables.Heros, "expression_type", hero => hero.ExpressionGroups.Select(face => face.ExpressType)),
        .. Twice(tables.Heros, "skill group", hero => hero.SkillGroups.Append(hero.AoyiGroupId).Where(group => group != 0)),
        // Who pays for the next star would get nothing for it.
        .. Twice(HeroesOfPlayers(tables), "status_id", hero => hero.AllStatusId),
        .. Twice(tables.HeroRelationship, "hero", pair => pair.RelationshipHeroIds ?? []),
        .. Twice(tables.Monsters, "skill", monster => monster.AllRandomSkills.Select(skill => $"{skill.SkillId}, level {skill.Level},")),
        .. Twice(tables.Items, "stage", item => item.GetStages),
        .. Twice(tables.HeroEquips, "stage", piece => piece.GetStages),
        .. Twice(tables.Stages, "reward_item", stage => stage.RewardItems),
        .. Twice(tables.Stages, "pre_id", stage => stage.PreId),
        .. Twice(tables.Quests, "item in get_item", quest => quest.QuestGetItems.Select(item => item.XID)),
        .. Twice(tables.Quests, "pre_quest", quest => quest.PreQuests ?? []),
        .. Twice(tables.StageAreas, "link_id", area => area.AllLinkIds),
        .. Twice(tables.Villages, "npc_id", village => village.NpcObjs.Select(npc => npc.Id)),
        // A quest finds its people in the first village where they live. "Young Marigold" may be Marigold elsewhere.
        .. from person in tables.Villages.SelectMany(village => village.NpcObjs.Select(npc => (Village: village, Npc: npc)))
           group person by person.Npc.Id into same
           from other in same.Skip(1)
           where !other.Npc.Name.Contains(same.First().Npc.Name) && !same.First().Npc.Name.Contains(other.Npc.Name)
           select $"{SettingDataException.PlaceOf(other.Village)}: {other.Npc.Name} has the npc_id {same.Key} of {same.First().Npc.Name}.",
        .. Twice(tables.ReviewS, "review_id", chapter => chapter.GroupObjs.Select(story => story.Id)),
        .. Twice(tables.ReviewS, "play_review_id", chapter => chapter.GroupObjs.Select(story => story.PlayReviewId)),
        .. Twice(tables.MultiQuestGroups, "date_multi_quest_id", side => (side.DateMultiQuests ?? []).Select(day => day.DateMultiQuestId)),
        // One that is won counts for both floors, and the second is passed over.
        .. Twice(tables.Dungeons, "stageid", dungeon => dungeon.DungeonFloorDatas.Select(floor => floor.FloorStageID)),
    ];

    /// <summary>
    /// Compares the entries of one row with each other, not with those of other rows. A value gets
    /// one note however often it occurs: 5, 7, 5, 5 gives a single note for 5. The list must not be
    /// null, as GroupBy would throw, which is why callers with optional lists pass an empty one
    /// instead. Fillers such as 0 have to be removed by the caller too, or two of them count as
    /// doubled. Where several numbers make up an entry, the caller joins them in a text, so the
    /// same skill with two different levels is not reported.
    /// </summary>
    private static IEnumerable<string> Twice<TRow, TValue>(IEnumerable<TRow> rows, string what, Func<TRow, IEnumerable<TValue>> listOf)
        where TRow : ISettingEntry =>
        from row in rows
        from entry in listOf(row).GroupBy(entry => entry)
        where entry.Skip(1).Any()
        select $"{SettingDataException.PlaceOf(row)}: the {what} {entry.Key} is there twice.";

    /// <summary>
    /// The first row with a value keeps it, and each later one gets a note that names the first: if
    /// #3, #8 and #9 share a sort_num, #8 and #9 are both reported against #3. A 0 is a value like
    /// others here, so callers drop unset rows beforehand. Keys of several fields are texts with
    /// something between the parts, as 1 and 23 would otherwise equal 12 and 3. Where order has no
    /// meaning the caller must sort first, as for the heroes of a relationship: 5, 2 and 2, 5 both
    /// become "2 and 5".
    /// </summary>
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
