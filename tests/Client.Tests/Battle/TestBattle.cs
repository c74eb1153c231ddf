/*
 * Builds a battle on a bare board of 10 by 10, so that derived tests can place units with known
 * values and take the battle through its states. The constructor registers the settings and the
 * manager as global services first, then creates the battle, its map and its cells. Dispose takes
 * the services down again, so tests do not inherit them from each other.
 */
using Assets.Modules.Battle;
using BattleSpace;
using Client.Tests.Battle.Units;
using GameCore;
using GameCore.BattleGameCore;
using Microsoft.Extensions.DependencyInjection;
using Norv.Services;
using Norv.Utilities;
using Vyr.Engine;

namespace Client.Tests.Battle;

/// <summary>A battle on an open, flat board, without anything to see.</summary>
public abstract class TestBattle : Engine.Tests.EngineTest
{
    protected BattleBase Battle { get; }

    protected BattleMap Map => Battle.m_BattleMap;

    protected BattleManager Manager { get; } = new(null!);

    protected TestBattle(GameSettingContext? settings = null)
    {
        // Manager is already set here, because property initializers run before the constructor's
        // body. The services therefore hold the same instance whose random stream Draws reads.
        GData.Instance.ConfigureGlobalServices(services => services.AddSingleton(settings ?? TestUnits.Settings).AddSingleton(Manager));
        Battle = new SceneObject("battle").Add<BattleBase>();
        Map.InitEmptyMap(new GridPos(10, 10));
        foreach (var pos in BattleMap.TransPointPos(1, 1, 10))
        {
            var cell = new SceneObject("cell").Add<BattleCell>();
            cell.m_Pos = pos;
            Battle.AddCell(cell);
        }
    }

    /// <summary>Takes the battle through states, as the window and its player do.</summary>
    protected void Pass(params BattleBase.CtrlState[] states) => Array.ForEach(states, Battle.SetCtrlState);

    protected BattleUnit Place(UnitType side, int x, int y, EnemySetting? row = null) => Place(side, x, y, new BHero(
        Battle.m_Settings, row ?? new EnemySetting { level = 1, HP = 100, Atk = 100, PhysicalDef = 10, MagicDef = 10, RAP = 4, MaxRAP = 9, Move = 3, Jump = 1 }));

    protected BattleUnit Place(UnitType side, int x, int y, BHero hero)
    {
        var unit = new SceneObject("unit").Add<BattleUnit>();
        unit.SetData(Battle, hero, side, default, false, 0);
        unit.m_Pos = new GridPos(x, y);
        Battle.AddUnit(unit);
        return unit;
    }

    /// <summary>
    /// Ids are looked up in TestUnits.Settings, even if the constructor was given other settings.
    /// The attributes are recalculated once, after the last buff is on.
    /// </summary>
    protected static void Give(BattleUnit unit, params uint[] buffs)
    {
        foreach (var id in buffs)
            unit.ActiveBonusBuff(unit, TestUnits.Settings.Buffs.Find(id)!, false, 9, false, false, BattleBase.TurnType.PLAYER);
        unit.m_BHero!.ReCalcBuffAttr();
    }

    /// <summary>How many numbers the battle has drawn so far. Ends the stream.</summary>
    protected int Draws()
    {
        // The next number is looked for in a fresh stream with the seed 0, and its index is the
        // count: after three draws the fourth number comes next, found at index 3. This needs a
        // battle seeded with 0 and fewer than 100 draws, or First throws.
        var next = Manager.BattleRandom.Next();
        var stream = new MersenneTwister(0);
        return Enumerable.Range(0, 100).First(_ => stream.Next() == next);
    }

    public static bool IsAboutAMissingShow(string error) => error.EndsWith("not loaded") || error.Contains("特效不存在");

    public override void Dispose()
    {
        // There is no content here, and so there are no timelines.
        Errors.RemoveAll(IsAboutAMissingShow);
        GData.Instance.DisposeGlobalService();
        base.Dispose();
    }
}
