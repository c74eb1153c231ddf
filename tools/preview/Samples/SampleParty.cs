using Assets.Modules.Battle;
using BattleSpace;
using GameCore.HerosGameCore;
using Vyr.Engine;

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
        {
            battle.m_PlayerBirthPartys[cell]?.Object.Destroy();
            battle.m_PlayerBirthPartys[cell] = Place(battle, new BHero(battle.m_Settings, hero, null, null), cell);
        }
        window.ChangeState(BattleBase.CtrlState.BattleStart);
    }

    public static BattleUnit Place(BattleBase battle, BHero hero, BattleCell cell)
    {
        var unit = battle.BattleUnitPrefab.Copy<BattleUnit>(battle.m_BHerosObj);
        unit.SetData(battle, hero, UnitType.Player, default, false, 0);
        unit.Object.LocalPosition = cell.Object.LocalPosition + BattleUnit.UnitOffset;
        unit.SetPos(cell.m_Pos.x, cell.m_Pos.y, true);
        unit.aUnitMoveDirect = battle.GetBirthMD(cell);
        return unit;
    }
}
