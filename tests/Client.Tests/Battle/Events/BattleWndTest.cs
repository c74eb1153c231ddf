using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.Heros;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using Microsoft.Extensions.DependencyInjection;
using Norv.Services;
using Vyr.Engine;
using Vyr.Tools.Preview;
using static BattleSpace.BattleBase;

namespace Client.Tests.Battle.Events;

/// <summary>A stage of the sample in the real window, without a server and in long frames.</summary>
public abstract class BattleWndTest : StageTest
{
    private const float Frame = 0.25f;

    protected BattleWndTest()
    {
        SamplePlayer.SignIn();
        Routine.StartFree(Player.SkipTalks());
    }

    protected static GameSettingContext Settings => Get<GameSettingContext>();

    protected static BattleWnd Wnd => BattleWnd.Instance!;

    protected static BattleBase Board => Wnd.m_battleBase;

    protected static bool IsPlayersMove => Board is { m_NowTurn: TurnType.PLAYER, ctrlState: CtrlState.ViewMove } && !Wnd.m_bIsAniming;

    protected static T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();

    /// <summary>The player has four heroes, a little above the level that the stage asks for.</summary>
    protected static void Open(uint stage, int seed = 1, int levelsAbove = 2, uint firstHero = 10001)
    {
        var level = Settings.Stages.Find(stage)!.RecommendLv + levelsAbove;
        Get<HeroManager>().LoadData(Enumerable.Range((int)firstHero, 4).Select(id => new HeroData(Guid.NewGuid(), Get<Character>().Id, (uint)id, 3) { Level = level }));
        SampleBattle.OpenWindow(new M2C_BattleStart { uStageID = stage, StepSeed = seed, BattleSeed = seed, AppearSeed = seed, BoxSeed = seed });
    }

    protected static void Begin(uint stage, int seed = 1)
    {
        Open(stage, seed);
        Wnd.Launch(Get<HeroManager>().GetAll());
        Until(() => IsPlayersMove);
    }

    /// <summary>Launches the party into the open stage and lets it fight to the end.</summary>
    protected static BattleResultType FightOnAuto(float frame = Frame)
    {
        // The choice is kept from battle to battle.
        if (!Wnd.m_IsAutoMode)
            Wnd.onClickAutoBtn();
        Wnd.Launch(Get<HeroManager>().GetAll());
        Until(() => Board.ctrlState == CtrlState.BattleEnd, frame);
        return Board.CheckBattleResult(Wnd.m_AllBattleEventExList);
    }

    protected static void Until(Func<bool> condition, float frame = Frame)
    {
        for (var frames = 0; !condition(); Loop.Step(frame))
        {
            if (++frames > 20_000)
                Assert.Fail($"Stage {Wnd.m_StageSetting.Id} is stuck in {Board.ctrlState}:\n{Board.DescribeState()}");
        }
    }

    protected static BattleUnit Unit(uint row) => Board.AllUnitList.First(unit => unit.HeroId == row);

    /// <summary>Ends an action of the unit on a cell, and waits for all that follows from it.</summary>
    protected static void Arrive(BattleUnit unit, int x, int y)
    {
        unit.SetPos(x, y, true);
        Board.m_NowFocusUnit = unit;
        Wnd.ChangeState(CtrlState.SkillTimeLineEnd);
        Until(() => IsPlayersMove || Board.ctrlState == CtrlState.BattleEnd);
    }
}
