/*
 * Compares values that depend on each other, within a row or between rows, and words each misfit
 * as a note. FindFalls, FindWeakStars, FindSwapped and FindUnreachedRules choose their own tables,
 * while FindWrongRanks, FindGap and FindRings take whatever rows the caller gives them. They are
 * independent of each other and may run in any order, but they look up other rows by id, so the
 * tables must be loaded first. FindFalls also needs the set of misread rows, to keep silent about
 * them.
 */
using GameCore.BadgesGameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.ShopGameCore;
using Norv.Settings;
using static GameCore.SysValSetting;

namespace GameCore;

/// <remarks>What follows on something: values that must not fall from level to level, ranks, and rows that wait for earlier ones.</remarks>
public static partial class SettingNotes
{
    /// <summary>
    /// Compares each level with the one before it, in the experience table and in the value lists
    /// of badges. Rows in misread are passed over, because what was loaded for them may not be what
    /// the table says.
    /// </summary>
    private static IEnumerable<string> FindFalls(GameSettingContext tables, HashSet<object> misread)
    {
        // Values above the highest level are never used.
        var (growth, strength) = (Highest(ID.CharacterMaxLv), Highest(ID.BadgeMaxLv_N, ID.BadgeMaxLv_R, ID.BadgeMaxLv_SR, ID.BadgeMaxLv_SSR));
        // Any fall of ap_limit counts, but the experience columns only when less than a third is
        // left: from 900 to 400 passes, from 900 to 250 is noted. A level whose predecessor has no
        // row isn't compared. For badges, the position in ValueList is the level, so with a
        // highest level of 5 and four values, levels 1 to 3 are each compared with the one below.
        return
        [
            .. from exp in tables.Exps
               let before = tables.Exps.Find(exp.Id - 1)
               where before != null && exp.Id <= growth
               from step in ((string Field, float Before, float Value)[])
               [
                   ("ap_limit", before.ApLimit, exp.ApLimit), ("char_exp", before.CharExp, exp.CharExp),
                   ("hero_exp", before.HeroExp, exp.HeroExp), ("monster_exp", before.MonsterExp, exp.MonsterExp),
               ]
               // Some level may be a threshold, and dearer than the next.
               where step.Field == "ap_limit" || step.Value < step.Before / 3
               from fall in Falls(exp, step.Field, step.Before, step.Value)
               select fall,
            .. tables.BadgeMainAbles.SelectMany(able => Enumerable.Range(1, Math.Min((int)strength, able.ValueList.Count - 1))
                .SelectMany(level => Falls(able, $"value{level}", able.ValueList[level - 1], able.ValueList[level]))),
        ];

        // Of several ids the largest value counts, so badge values are compared up to the highest
        // limit of any rarity. When no row gives a number the result is 0, where Max alone would
        // throw on an empty sequence.
        uint Highest(params ID[] ids) => tables.SysValS.SelectMany(value => NumberOf(value, ids)).DefaultIfEmpty().Max();

        // Equal values are no fall. The array has one note or none, so that callers can flatten it
        // into their results.
        string[] Falls(ISettingEntry row, string field, float before, float value) => value >= before || misread.Contains(row) ? [] :
            [FormattableString.Invariant($"{SettingDataException.PlaceOf(row)}, {field}: {value} is less than {before}, the value of the level before.")];
    }

    /// <summary>Who gets a star must not grow weaker by it.</summary>
    private static IEnumerable<string> FindWeakStars(GameSettingContext tables) =>
        from hero in tables.Heros
        let stars = hero.AllStatusId.Select(id => tables.HeroStatus.Find(id)).OfType<HeroStatusSetting>().ToArray()
        from star in stars.Zip(stars.Skip(1), (before, next) => (Before: before, Next: next))
        where star.Next is { BaseHp: > 0, BaseAtk: > 0 } && (star.Next.BaseHp < star.Before.BaseHp || star.Next.BaseAtk < star.Before.BaseAtk)
        select $"{SettingDataException.PlaceOf(hero)}: with the star of {star.Next.Id} it is weaker than with that of {star.Before.Id}, in base_hp or base_atk.";

    /// <summary>Mostly both have taken the place of the other.</summary>
    private static IEnumerable<string> FindSwapped(GameSettingContext tables) =>
    [
        .. tables.HeroStatus.SelectMany(star => Swapped(star, ("rap", star.RAP, "max_rap", star.MaxRAP), ("grow_hp", star.GrowHp, "base_hp", star.BaseHp),
            ("grow_atk", star.GrowAtk, "base_atk", star.BaseAtk), ("grow_physical_def", star.GrowPhysicalDef, "base_physical_def", star.BasePhysicalDef),
            ("grow_magic_def", star.GrowMagicDef, "base_magic_def", star.BaseMagicDef))),
        .. tables.Monsters.SelectMany(monster => Swapped(monster, ("rap", monster.BaseRAP, "max_rap", monster.MaxRAP), ("grow_hp", monster.GrowHp, "base_hp", monster.BaseHp),
            ("grow_atk", monster.GrowAtk, "base_atk", monster.BaseAtk), ("grow_physical_def", monster.GrowPhysicalDef, "base_physical_def", monster.BasePhysicalDef),
            ("grow_magic_def", monster.GrowMagicDef, "base_magic_def", monster.BaseMagicDef))),
        .. tables.Enemys.SelectMany(enemy => Swapped(enemy, ("rap", enemy.RAP, "max_rap", enemy.MaxRAP))),
        .. from title in tables.BadgeTitleCombines
           // The badges decide. The type only tells that a half isn't meant for a badge to come.
           where (tables.BadgeTitles.Find(title.PrefixId) is { TitleType: BadgeTitleType.Suffix } && tables.BadgeGroups.All(kind => kind.PrefixId != title.PrefixId))
               || (tables.BadgeTitles.Find(title.SuffixId) is { TitleType: BadgeTitleType.Prefix } && tables.BadgeGroups.All(kind => kind.SuffixId != title.SuffixId))
           select $"{SettingDataException.PlaceOf(title)}: nobody can have this title, for badge_title.xml has its prefix_id or suffix_id as the other half.",
        // A product bears the picture of its item. An amount is the number of some item, too, mostly by chance.
        .. from goods in tables.Shops
           where goods.EffectType == Effect.GiveItem && goods.Value1 < goods.Value2
               && tables.Items.Find(goods.Value1) is { } given && given.PicName != goods.PicName && tables.Items.Find(goods.Value2)?.PicName == goods.PicName
           select $"{SettingDataException.PlaceOf(goods)}: it gives {goods.Value2} of item {goods.Value1}, and has the picture of item {goods.Value2}. value1 is the item, value2 the amount.",
    ];

    /// <summary>A unit that is told to stand, whatever the case, does so, and begins with the first rule again.</summary>
    private static IEnumerable<string> FindUnreachedRules(GameSettingContext tables) =>
        from rules in tables.BattleAis.GetGroups().Select(entry => entry.Value.ToArray())
        let end = Array.FindIndex(rules, rule => rule is { ActType: AiActType.Stand, CondType: AiCondType.None or AiCondType.TargetId or AiCondType.TargetElement })
        where end >= 0 && rules.Skip(end + 1).Any(rule => rule.ActType != AiActType.Stand)
        select $"{SettingDataException.PlaceOf(rules[end])}: its row {end + 1}, Stand, always holds, and what stands after it never comes.";

    /// <summary>
    /// A pair is judged only when its higher column is above 0, so a column left at 0 raises no
    /// note. With rap 100, a max_rap of 50 is noted, while 100 or 0 is not. Each pair is tested
    /// alone, and one row may give several notes.
    /// </summary>
    private static IEnumerable<string> Swapped(ISettingEntry row, params (string Less, float Low, string More, float High)[] pairs) =>
        pairs.Where(pair => pair.High > 0 && pair.Low > pair.High)
            .Select(pair => FormattableString.Invariant($"{SettingDataException.PlaceOf(row)}: its {pair.Less}, {pair.Low}, is more than its {pair.More}, {pair.High}."));

    /// <summary>
    /// Ranks include both ends, and the rows needn't be sorted. A row gets one note at most: a
    /// reversed range comes first, then an overlap, then a gap. Overlaps are sought only among rows
    /// listed earlier, so the later row of a pair bears the note. The gap starts after the furthest
    /// rank reached by any row that begins lower, or at 1 if there is none. With 1 to 3, 4 to 10
    /// and 21 to 50, the third row gets 11, and the note tells of ranks 11 to 20.
    /// </summary>
    private static IEnumerable<string> FindWrongRanks((ISettingEntry Row, uint First, uint Last)[] prizes) =>
        from prize in prizes.Index()
        let gap = prizes.Where(other => other.First < prize.Item.First).Select(other => other.Last + 1).DefaultIfEmpty(1u).Max()
        let other = prizes.Take(prize.Index).FirstOrDefault(other => other.First <= prize.Item.Last && prize.Item.First <= other.Last).Row
        let mistake = prize.Item.First > prize.Item.Last ? $"it ends with rank {prize.Item.Last}, before its first, {prize.Item.First}."
            : other != null ? $"{SettingDataException.IdOf(other).Trim()} has a prize for some of its ranks, {prize.Item.First} to {prize.Item.Last}, already."
            : gap < prize.Item.First ? $"no row has a prize for {(gap == prize.Item.First - 1 ? $"rank {gap}" : $"ranks {gap} to {prize.Item.First - 1}")}."
            : ""
        where mistake != ""
        select $"{SettingDataException.PlaceOf(prize.Item.Row)}: {mistake}";

    /// <summary>Of rows that the game counts until one is missing.</summary>
    private static IEnumerable<string> FindGap<TRow>(IEnumerable<TRow> rows, uint first = 1)
        where TRow : IIndexableSettingEntry<uint>
    {
        // All ids are gathered first, so the order of the rows doesn't matter. The rows are walked
        // again below, so they must come from something that can be enumerated twice.
        var ids = rows.Select(row => row.Index).ToHashSet();
        // Only the lowest gap is told, since the game stops there anyway: 1, 2, 5, 6, 9 gives one
        // note, on row 5, about the missing 4. The row with the id first needs none before it, and
        // the test against first also keeps the subtraction from going below 0.
        return rows.Where(row => row.Index > first && !ids.Contains(row.Index - 1)).OrderBy(row => row.Index).Take(1)
            .Select(row => $"{SettingDataException.PlaceOf(row)}: the game reads no further than to the gap before it. There is no row {row.Index - 1}.");
    }

    /// <summary>Names all rows of a ring, since any of them may hold the slip.</summary>
    private static IEnumerable<string> FindRings<TRow>(
        SettingDictionary<uint, TRow> rows, Func<TRow, uint[]> getEarlier, string mistake = "it waits for itself")
        where TRow : class, IIndexableSettingEntry<uint>
    {
        // Each row gets a walk of its own. If 1 and 2 wait for each other and 3 waits for 1, then
        // 1 and 2 are named. Row 3 isn't, because its walk gathers 1 and 2 and never comes back to
        // 3.
        foreach (var row in rows)
        {
            // The row's own id is left out at the start. Only then does finding it in the list
            // prove that the walk came back.
            List<uint> earlier = [.. getEarlier(row)];
            // The list is both the queue and the record of what was visited, and it grows while
            // the loop runs. Except keeps out ids that are in it already, without which a ring
            // would never end. An id without a row adds nothing.
            for (var i = 0; i < earlier.Count; i++)
                earlier.AddRange(rows.Find(earlier[i]) is { } next ? [.. getEarlier(next).Except(earlier)] : Array.Empty<uint>());
            // A row that names itself is caught as well, for its id is in the list from the start.
            // The note gives the direct predecessors, not the whole way round.
            if (earlier.Contains(row.Index))
                yield return $"{SettingDataException.PlaceOf(row)}: {mistake}, by way of {string.Join(" and ", getEarlier(row))}.";
        }
    }
}
