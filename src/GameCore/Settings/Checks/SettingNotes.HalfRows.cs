/*
 * Reports rows that load but lack something they can't do without, one sentence per finding.
 * FindHalfRows runs a set of checks over the tables and puts their messages in one list: fields
 * left empty or zero, heroes without a single line to say, gaps in tables that are counted
 * through, and skill levels with no row before them. Its local function Lacking does the field
 * checks, and FindGap looks for the gaps. HeroesOfPlayers narrows some checks to heroes a player
 * can get, and Speaks and LineOf work out which dialog rows belong to a hero.
 */
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using Norv.Settings;

namespace GameCore;

/// <remarks>What rows can't do without, though a load takes them as they are.</remarks>
public static partial class SettingNotes
{
    // What a hero says to visitors: {hero}{line}, the line in four digits.
    private const uint LinesOfHero = 10000, Greeting = 2, FirstAnswer = 7, LastAnswer = 13;

    /// <param name="tables">Their indexes need not be built.</param>
    /// <param name="misread">Rows of which something was left out because it can't be read.</param>
    private static IEnumerable<string> FindHalfRows(GameSettingContext tables, HashSet<object> misread)
    {
        // The spreads run each check at once, so the tables are read during this call and not when
        // the result is walked. A skill that isn't ACTIVE hands in 1 for skpic_id, which never
        // counts as lacking. Award rows share their table with other values, so they are filtered
        // out first and counted from FirstAwardId. Skill levels lie on consecutive ids: a row 1013
        // of level 3 needs a row 1012.
        return
        [
            .. Lacking(tables.Stages, stage => [(stage.Name, "name"), (stage.BattleInfo, "battle_info"), (stage.StageInfo, "stage_info")]),
            .. Lacking(tables.Heros, hero =>
            [
                (hero.Name, "name"), (hero.AtkSkillID, "atkskillid"), (hero.BaseMove, "base_move"), (hero.ExpressionGroups.Length, "expression_group"),
                (hero.statusId1, "status_id_1"), (hero.statusId2, "status_id_2"), (hero.statusId3, "status_id_3"), (hero.statusId4, "status_id_4"),
                (hero.statusId5, "status_id_5"),
            ]),
            .. Lacking(HeroesOfPlayers(tables), hero => [(hero.SortNum, "sort_num"), (hero.SkillGroupId1, "skill_group_id1"), (hero.AoyiGroupId, "aoyi_group_id")]),
            .. HeroesOfPlayers(tables).Where(hero => !Speaks(tables, hero)).Select(hero =>
                $"{SettingDataException.PlaceOf(hero)}: {hero.Name} never speaks. Write rows {LineOf(hero, Greeting)} (the greeting) and " +
                $"{LineOf(hero, FirstAnswer)} to {LineOf(hero, LastAnswer)} (answers to a touch) in dialog_2.xml."),
            .. Lacking(tables.HeroStatus, status => [(status.BaseHp, "base_hp"), (status.BaseAtk, "base_atk"), (status.RAP, "rap"), (status.MaxRAP, "max_rap")]),
            .. Lacking(tables.Skills, skill =>
            [
                (skill.GroupID, "skill_group_id"), (skill.Name, "name"), (skill.Icon, "icon"), (skill.Skilltype == SkillType.ACTIVE ? skill.SkpicID : 1, "skpic_id"),
            ]),
            .. Lacking(tables.Monsters, monster =>
            [
                (monster.SortNum, "sort_num"), (monster.AtkSkill, "atkskill"), (monster.BaseHp, "base_hp"), (monster.BaseAtk, "base_atk"),
                (monster.BaseRAP, "rap"), (monster.MaxRAP, "max_rap"), (monster.BaseMove, "base_move"),
            ]),
            .. Lacking(tables.Enemys, enemy =>
            [
                (enemy.Name, "name"), (enemy.picId, "picid"), (enemy.level, "level"), (enemy.AtkSkill, "atkskill"), (enemy.HP, "hp"), (enemy.Atk, "atk"),
                (enemy.RAP, "rap"), (enemy.MaxRAP, "max_rap"),
            ]),
            .. FindGap(tables.Filter),
            .. FindGap(tables.Reserved),
            .. FindGap(tables.Exps),
            .. FindGap(tables.SysValS.Where(value => SysValLvUpAward.IsAward(value.Id)), SysValLvUpAward.FirstAwardId),
            .. from skill in tables.Skills
               where skill.Level > 1 && tables.Skills.Find(skill.Id - 1) == null
               select $"{SettingDataException.PlaceOf(skill)}: nobody gets to level {skill.Level} without a row {skill.Id - 1}.",
        ];

        // The values arrive boxed, and a constant pattern compares the type too: only an empty
        // string or a zero of int, uint or float counts as lacking. A field of another type needs
        // a case of its own here. Rows in misread are passed over, since an empty field there may
        // only mean that its text couldn't be read. Two lacks in a row make one message, as in
        // "there is no name, no icon."
        IEnumerable<string> Lacking<TRow>(IEnumerable<TRow> rows, Func<TRow, (object Value, string Field)[]> needed)
            where TRow : ISettingEntry =>
            from row in rows
            where IsSeen(row) && !misread.Contains(row)
            let lacks = needed(row).Where(need => need.Value is "" or 0 or 0u or 0f).Select(need => need.Field).ToArray()
            where lacks.Length > 0
            select $"{SettingDataException.PlaceOf(row)}: there is no {string.Join(", no ", lacks)}.";
    }

    /// <summary>Those that a player can have.</summary>
    private static HeroSetting[] HeroesOfPlayers(GameSettingContext tables)
    {
        // A set, since several rows may draw the same hero and each hero is looked up in it.
        var drawn = tables.DrawCard.Select(row => row.HeroXid).ToHashSet();
        // A hero with SortNum 0 gets in only by being drawn, so the check for sort_num in
        // FindHalfRows can only strike drawn heroes.
        return [.. tables.Heros.Where(hero => hero.SortNum != 0 || drawn.Contains(hero.Id))];
    }

    /// <summary>Of rows that the game counts until one is missing.</summary>
    private static IEnumerable<string> FindGap<TRow>(IEnumerable<TRow> rows, uint first = 1)
        where TRow : IIndexableSettingEntry<uint>
    {
        // All indexes are gathered first, so the rows may come in any order.
        var ids = rows.Select(row => row.Index).ToHashSet();
        // Only the lowest gap is told, because what lies behind it isn't reached either. Indexes
        // 1, 2, 4, 5, 8 give row 4 and the missing 3, but not 8. If the rows start at 3 while
        // first is 1, row 3 is told. As Index is greater than first, taking 1 from it can't wrap
        // below zero.
        return rows.Where(row => row.Index > first && !ids.Contains(row.Index - 1)).OrderBy(row => row.Index).Take(1)
            .Select(row => $"{SettingDataException.PlaceOf(row)}: the game reads no further than to the gap before it. There is no row {row.Index - 1}.");
    }

    private static bool Speaks(GameSettingContext tables, HeroSetting hero) =>
        Enumerable.Range((int)FirstAnswer, (int)(LastAnswer - FirstAnswer + 1)).Select(line => (uint)line).Prepend(Greeting)
            .Any(line => tables.Dialog.Find(LineOf(hero, line)) != null);

    private static uint LineOf(HeroSetting hero, uint line) => (hero.Id * LinesOfHero) + line;
}
