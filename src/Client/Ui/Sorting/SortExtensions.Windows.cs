/*
 * Filters and sorts the hero and monster lists by the stored choices. Chosen reads the order and
 * direction, the IsShown methods apply the filters, and a KeyOf overload gives the number to sort
 * by. The lists are changed in place and filtered entries are dropped, so a wider filter needs a
 * freshly filled list. A kind with no stored choice counts as 0, which means no filter, order by
 * Rare and descending.
 */
using Assets.Modules.Battle;
using Assets.Modules.Setting;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using Vyr.Units;
using static Vyr.Ui.OrderSetListBtns;

namespace Vyr.Ui;

/// <remarks>The lists of the hero and monster windows, by the choices that the player stored.</remarks>
public static partial class SortExtensions
{
    /// <summary>Heroes that the player does not own always stay, behind the others and in the order of the book.</summary>
    public static void SortHero(List<HeroSetting>? rows, IEnumerable<BHero> units, IReadOnlyCollection<OrderSetData> options, GameSettingContext settings)
    {
        if (rows is not { Count: > 0 })
            return;
        var owned = new Dictionary<uint, BHero>();
        // If several units share a hero id, the first one stands for the row in both filter and
        // sort.
        foreach (var unit in units)
            owned.TryAdd(unit.uHeroID, unit);
        var (key, ascending) = (Chosen(options, ShowType.HeroOrder), Chosen(options, ShowType.OrderSc) != 0);
        // A row stays if its unit passes every option, so two stored filters of one kind must both
        // let it pass, although Chosen reads the last.
        var mine = rows.Where(row => owned.TryGetValue(row.Id, out var unit) && options.All(option => IsShownHero(unit, option)));
        // The new list is built in full before rows is replaced; both parts still read the old
        // rows. Heroes not owned skip filter and direction and go by rising SortNum.
        rows.ReplaceBy(
        [
            .. mine.OrderBy(row => KeyOf(owned[row.Id], row, (OrderType)key, settings), ascending).ThenBy(row => row.SortNum, ascending),
            .. rows.Where(row => !owned.ContainsKey(row.Id)).OrderBy(row => row.SortNum),
        ]);
    }

    public static bool IsAscending(IEnumerable<OrderSetData> options) => Chosen(options, ShowType.OrderSc) != 0;

    /// <summary>
    /// Rank and order choices don't count here, just element and lock.
    /// </summary>
    public static bool IsFiltered(IReadOnlyCollection<OrderSetData> options) =>
        Chosen(options, ShowType.FilterEle) != 0 || Chosen(options, ShowType.FilterLock) != 0;

    /// <summary>What the sort button of a list of heroes says: by what, and in which direction.</summary>
    public static string GetHeroSortStr(IReadOnlyCollection<OrderSetData> options, GameSettingContext settings) =>
        settings.Strings.Format(2721, settings.GetString(1801u + Chosen(options, ShowType.HeroOrder)), settings.GetString(IsAscending(options) ? 26u : 27u));

    /// <summary>
    /// Monsters without xmlMonster come last in either direction. When descending by level, two of
    /// level 10 with the same xmlMonster Id stand with the lower Id first.
    /// </summary>
    public static void SortMonster(List<BHero>? monsters, GameSettingContext settings, IReadOnlyCollection<OrderSetData> options)
    {
        if (monsters is not { Count: > 0 })
            return;
        var (key, ascending) = (Chosen(options, ShowType.MonsterOrder), Chosen(options, ShowType.OrderSc) != 0);
        // Where the key does not decide, the order runs the other way.
        monsters.ReplaceBy(monsters.Where(monster => options.All(option => IsShownMonster(monster, option)))
            .OrderBy(monster => monster.xmlMonster == null)
            .ThenBy(monster => KeyOf(monster, (OrderType)key, settings), ascending)
            .ThenBy(monster => monster.xmlMonster?.Id, !ascending)
            .ThenBy(monster => monster.Id, !ascending));
    }

    /// <summary>
    /// Options of other kinds must pass, since order and direction are in the same collection and
    /// would otherwise hide every hero.
    /// </summary>
    private static bool IsShownHero(BHero hero, OrderSetData option) => (ShowType)option.cShowType switch
    {
        ShowType.FilterRank => IsShowForRankHero(hero, option),
        ShowType.FilterEle => IsShowForEle(hero, option),
        _ => true,
    };

    /// <summary>
    /// With the lock filter on, a monster without dbMonster is hidden, because its null state
    /// doesn't equal Locked.
    /// </summary>
    private static bool IsShownMonster(BHero monster, OrderSetData option) => (ShowType)option.cShowType switch
    {
        ShowType.FilterRank => IsShowForRankMonster(monster, option),
        ShowType.FilterEle => IsShowForEle(monster, option),
        ShowType.FilterLock => option.cValue == 0 || monster.dbMonster?.State == (byte)MonsterData.MonsterState.Locked,
        _ => true,
    };

    /// <summary>The latest choice of the kind counts.</summary>
    private static byte Chosen(IEnumerable<OrderSetData> options, ShowType about) =>
        options.LastOrDefault(option => option.cShowType == (byte)about)?.cValue ?? 0;

    /// <summary>
    /// Rare and Exceed both mean stars for a hero, and the element comes from the settings row. An
    /// order without a case, such as SkillNum, falls back on the row's Id.
    /// </summary>
    private static long KeyOf(BHero hero, HeroSetting row, OrderType order, GameSettingContext settings) => order switch
    {
        OrderType.Rare or OrderType.Exceed => hero.dbHero?.Star ?? 0,
        OrderType.Element => (long)row.Element,
        OrderType.Level => hero.Level,
        OrderType.Power => hero.HeroPower(settings),
        OrderType.GetTime => hero.CreateTime.Ticks,
        OrderType.HP => hero.TotalHPMax,
        OrderType.ATK => hero.TotalAtkIncludeEquip,
        OrderType.DEF => hero.TotalPhysicalDef,
        OrderType.MDEF => hero.TotalMagicDef,
        _ => row.Id,
    };

    /// <summary>
    /// Unlike heroes, monsters keep rarity and stars apart. HP, ATK, DEF and MDEF have no case
    /// here; they give 0, and the ids then decide, against the chosen direction.
    /// </summary>
    private static long KeyOf(BHero monster, OrderType order, GameSettingContext settings) => order switch
    {
        OrderType.Rare => monster.Rare,
        OrderType.Element => (long)monster.Element,
        OrderType.Level => monster.Level,
        OrderType.Power => monster.HeroPower(settings),
        OrderType.Exceed => monster.dbMonster?.Star ?? 0,
        OrderType.SkillNum => monster.dbMonster?.SkillDatas.Length ?? 0,
        OrderType.GetTime => monster.CreateTime.Ticks,
        _ => 0,
    };
}
