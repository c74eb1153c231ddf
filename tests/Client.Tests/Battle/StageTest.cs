using BattleSpace;
using GameCore.HerosGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Tools.Preview;

namespace Client.Tests.Battle;

/// <summary>The content and the game's services, for tests that open a <see cref="SampleBattle"/>.</summary>
public abstract class StageTest : Engine.Tests.EngineTest
{
    protected static readonly ContentFolder Content = new(ContentFolder.FindRoot()!);

    protected StageTest()
    {
        ComponentTypes.Register(typeof(BattleSpace.BattleBase).Assembly);
        Asset.AddSource(Content);
        Asset.LoadsAtOnce = true;
        SampleGame.Start();
    }

    /// <summary>After every action, the living stand on open cells of their own, their gauges keep their limits, and the fallen are gone.</summary>
    protected static void WatchUnits(BattleBase battle)
    {
        battle.OnSaveChessStep += _ =>
        {
            var wrong = battle.AllUnitList.Where(unit => !(unit is { IsAlive: true, m_BHero: { } hero }
                ? battle.GetAliveBattleUnitByPos(unit.m_Pos) == unit && IsOpenTo(unit) && hero.m_HP <= hero.TotalHPMax && hero.m_RAP >= 0 && hero.m_RAP <= hero.TotalMaxRAP
                : !unit.Object.Active));
            Assert.True(!wrong.Any(), $"Something is wrong with {string.Join(" and ", wrong)}:\n{battle.DescribeState()}");
        };

        bool IsOpenTo(BattleUnit unit) => unit.MoveType == ForceType.Air ? !battle.m_BattleMap.IsShutOff(unit.m_Pos)
            : battle.m_BattleMap.CheckCellCanStayUnit(unit.m_Pos.x, unit.m_Pos.y) && !battle.GetAllArmyCantPassV2().Contains(unit.m_Pos);
    }

    public override void Dispose()
    {
        Loop.End();
        GData.Instance.DisposeGlobalService();
        Asset.RemoveSource(Content);
        Asset.LoadsAtOnce = false;
        base.Dispose();
    }
}
