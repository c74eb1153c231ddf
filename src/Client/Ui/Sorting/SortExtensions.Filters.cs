/*
 * Decides whether a unit passes a stored filter. Each public test turns one property of the unit,
 * its stars, rarity or element, into a single bit, and IsChosen compares that bit with the stored
 * value. The window lists call these tests for the options that they hold.
 */
using Assets.Modules.Battle;
using Assets.Modules.Setting;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using Vyr.Engine;
using static Vyr.Ui.OrderSetListBtns;

namespace Vyr.Ui;

/// <remarks>A choice of 0 lets everything pass; a unit that no bit stands for passes no other choice.</remarks>
public static partial class SortExtensions
{
    public static bool IsShowForRankHero(BHero hero, OrderSetData option)
    {
        // A hero without dbHero counts as 0 stars, gets no bit and is hidden by a rank filter.
        var star = hero.dbHero?.Star ?? 0;
        // The bits run against the stars: five stars are bit 1, one star is bit 16. A choice of 6
        // (2 + 4) lets four and three stars pass.
        var rank = star switch
        {
            1 => FilterRankType.R,
            2 => FilterRankType.SR,
            3 => FilterRankType.SSR,
            4 => FilterRankType.UR,
            5 => FilterRankType.SUR,
            _ => FilterRankType.All,
        };
        var isShown = IsChosen(option, (byte)rank);
        if (option.cValue != 0)
        {
            EngineLog.Info($" star   {star} pName    {hero.pName}");
            EngineLog.Info($"cCheck  {(byte)rank} cValue{option.cValue}  {isShown}");
        }
        return isShown;
    }

    /// <summary>
    /// No monster gets the UR or SUR bit, so a choice of those two alone shows none.
    /// </summary>
    public static bool IsShowForRankMonster(BHero monster, OrderSetData option) => IsChosen(option, (byte)((MonsterRare)monster.Rare switch
    {
        MonsterRare.N => FilterRankType.N,
        MonsterRare.R => FilterRankType.R,
        MonsterRare.SR => FilterRankType.SR,
        MonsterRare.SSR => FilterRankType.SSR,
        _ => FilterRankType.All,
    }));

    public static bool IsShowForEle(BHero unit, OrderSetData option) => IsChosen(option, (byte)(unit.Element switch
    {
        HeroElement.Earth => FilterEleType.Earth,
        HeroElement.Water => FilterEleType.Water,
        HeroElement.Fire => FilterEleType.Fire,
        HeroElement.Air => FilterEleType.Wind,
        HeroElement.Light => FilterEleType.Light,
        HeroElement.Dark => FilterEleType.Dark,
        _ => FilterEleType.All,
    }));

    private static bool IsChosen(OrderSetData option, byte bit) => option.cValue == 0 || (option.cValue & bit) != 0;
}
