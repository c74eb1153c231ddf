using BattleSpace;
using GameCore.HerosGameCore;
using HeroSpace;

namespace Vyr.Tools.Preview;

internal static class SampleParty
{
    /// <summary>Begins a window's battle without the lists: the heroes take the birth cells in order, as far as these are free.</summary>
    public static void Launch(this BattleWnd window, IEnumerable<HeroData> heroes)
    {
        var battle = window.m_battleBase;
        var free = battle.m_PlayerCells.Where(cell => battle.m_PlayerBirthPartys[cell]?.m_BHero is not { bExist: true }).ToList();
        var waiting = heroes.Where(hero => !battle.PlayerBirthUnits.Any(unit => unit.m_BHero!.Id == hero.Id)).ToList();
        foreach (var (cell, hero) in free.Zip(waiting))
            battle.SetPlayerUnit(cell, OwnedHeroes.Build(hero));
        window.ReadyToBattleStart();
    }
}
