/*
 * Prepares the lists of heroes and monsters to pick a party from. Each public method supplies its
 * own sort as a local function, and FillParty applies it after removing null units and filtering
 * by element. The outcome goes into the caller's result list. In a guild war the caller's launched
 * list is sorted too and placed at the end.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using Vyr.Units;

namespace Vyr.Ui;

/// <remarks>The lists from which a party is put on the board. In a guild war, those who are on it already close the list.</remarks>
public static partial class SortExtensions
{
    /// <param name="heros">All heroes to choose from; missing ones are removed.</param>
    /// <param name="element">Only heroes of this element; <see cref="HeroElement.None"/> for all.</param>
    public static void SortEditPartyHero(
        BattleType battleType, List<BHero?>? heros, List<BHero>? launched, List<BHero> result, EditPartySort key, bool ascending, HeroElement element,
        GameSettingContext settings)
    {
        // With no heroes or a null launched list, result keeps what it held. The monster method
        // differs: it takes a null launched list as empty.
        if (heros is { Count: > 0 } && launched != null)
            FillParty(battleType, heros, launched, result, element, Sort);

        IEnumerable<BHero> Sort(IEnumerable<BHero> units) => units
            .OrderBy(hero => KeyOf(hero, key, settings), ascending)
            .ThenBy(hero => hero.xmlHero?.SortNum ?? 0, ascending);

        // ID compares stars here, not ids. A key without a case gives 0 for all heroes, which
        // leaves the order to SortNum.
        static long KeyOf(BHero hero, EditPartySort key, GameSettingContext settings) => key switch
        {
            EditPartySort.ID => hero.nStar,
            EditPartySort.Power => hero.HeroPower(settings),
            EditPartySort.Attr => (long)hero.Element,
            _ => 0,
        };
    }

    /// <param name="bonusIds">The kinds that earn a bonus at present.</param>
    /// <inheritdoc cref="SortEditPartyHero"/>
    public static void SortEditPartyMonster(
        BattleType battleType, List<BHero?>? monsters, uint[]? bonusIds, List<BHero>? launched, List<BHero> result, EditPartySort key, bool ascending,
        HeroElement element, GameSettingContext settings)
    {
        // No monsters means that result is left untouched.
        if (monsters is { Count: > 0 })
            FillParty(battleType, monsters, launched ?? [], result, element, Sort);

        // False sorts before true, so monsters with a bonus lead when descending and come last
        // when ascending. For other keys this step is a tie and the next one decides.
        IEnumerable<BHero> Sort(IEnumerable<BHero> units) => units
            .OrderBy(monster => key == EditPartySort.PvpBonus && bonusIds?.Contains(monster.uHeroID) == true, ascending)
            .ThenBy(monster => KeyOf(monster, key, settings), ascending)
            .ThenBy(monster => monster.Id, ascending);

        // PvpBonus falls back on power, which orders the monsters within the bonus group and
        // within the rest.
        static long KeyOf(BHero monster, EditPartySort key, GameSettingContext settings) => key switch
        {
            EditPartySort.ID => monster.Rare,
            EditPartySort.Power or EditPartySort.PvpBonus => monster.HeroPower(settings),
            EditPartySort.Attr => (long)monster.Element,
            _ => 0,
        };
    }

    private static void FillParty(
        BattleType battleType, List<BHero?> units, List<BHero> launched, List<BHero> result, HeroElement element, Func<IEnumerable<BHero>, IEnumerable<BHero>> sort)
    {
        // This changes the caller's own list, not a copy.
        units.RemoveAll(unit => unit == null);
        var shown = units.OfType<BHero>().Where(unit => element == HeroElement.None || unit.Element == element);
        if (battleType != BattleType.GuildWar)
        {
            result.ReplaceBy(sort(shown));
            return;
        }
        // Units are matched by Id, so one on the board is left out of the first part even if the
        // two lists hold different objects for it.
        var onBoard = launched.Select(unit => unit.Id).ToHashSet();
        launched.ReplaceBy(sort(launched));
        // The element filter doesn't touch those on the board. With units 1, 2 and 3 shown and 2
        // launched, 1 and 3 come first in sorted order, then 2.
        result.ReplaceBy([.. sort(shown.Where(unit => !onBoard.Contains(unit.Id))), .. launched]);
    }
}
