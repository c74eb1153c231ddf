using Assets.Modules.Battle;
using Assets.Modules.Heros;
using BattleSpace;
using Client.Tests.Battle.Events;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Vyr.Tools.Preview;

namespace Client.Tests.Battle;

/// <summary>Stages of the sample, fought by the AI on both sides.</summary>
public class WholeBattleTests : BattleWndTest
{
    /// <summary>A frame in which every show is over.</summary>
    private const float Leap = 5;

    /// <remarks>The arena has tests of its own.</remarks>
    [Fact]
    public void EveryStageIsFoughtToAResult()
    {
        foreach (var stage in Settings.Stages.Where(stage => stage.StageType != StageType.PVP))
        {
            Open(stage.Id, levelsAbove: 0);
            Board.CheckBattleEventAndEditorEventForUnit += AssertNotIdle;
            WatchUnits(Board);
            Assert.True(FightOnAuto(Leap) != BattleResultType.None && Board.m_TLSkill != 0, $"Nobody fought in stage {stage.Id}.");
            Assert.Empty(Errors);
        }
    }

    [Theory]
    [InlineData(100203u, 10001u)]
    [InlineData(200101u, 10009u)]
    public void TheSameSeedsGiveTheSameBattleHoweverItIsShown(uint stage, uint firstHero)
    {
        var shown = Record(1, 0.05f);

        Assert.Equal(shown, Record(1, 0.25f));
        Assert.NotEqual(shown, Record(2, Leap));
        Assert.Empty(Errors);
        // There is no such timeline.
        foreach (var skill in Settings.Skills)
            skill.SkpicID = 1;
        Assert.Equal(shown, Record(1, Leap));
        Assert.NotEmpty(Errors);
        Errors.RemoveAll(TestBattle.IsAboutAMissingShow);

        // The state after every action.
        List<string> Record(int seed, float frame)
        {
            Open(stage, seed, firstHero: firstHero);
            var (states, board) = (new List<string>(), Board);
            board.OnSaveChessStep += _ => states.Add($"{board.StateHash()} {board.DescribeState()}");
            states.Add($"{FightOnAuto(frame)}, log {board.Manager.StepCollection.CheckSum}");
            return states;
        }
    }

    /// <summary>Three heroes stand idle in the three gaps that the pups run for.</summary>
    [Fact]
    public void WhoBarsTheWayIsBitten()
    {
        foreach (var hero in Settings.Heros)
            hero.AiGroupId = 190;
        Open(500101);
        Wnd.onClickAutoBtn();
        Wnd.Launch(Get<HeroManager>().GetAll().Take(3));
        Until(() => Board.m_nRound > 6 || Board.ctrlState == BattleBase.CtrlState.BattleEnd, Leap);

        var heroes = Board.GetPlayerBattleUnitList.Select(unit => unit.m_BHero!).Where(hero => hero.dataType == BHero.DataType.Hero);
        Assert.All(heroes, hero => Assert.True(hero.m_HP < hero.TotalHPMax, $"{hero.pName} is unhurt."));
    }

    /// <summary>Who fights by the common rules does not end a turn while it could strike the nearest opponent.</summary>
    private static void AssertNotIdle()
    {
        if (Board.m_NowFocusUnit is { IsStandBy: true, IsAlive: true, Ai: { AID: >= BattleAiSetting.DefaultHeroAi and <= BattleAiSetting.DefaultEnemyAi } ai } unit)
            Assert.False(ai.TryActAttack(ai.QuerySide(ai.GetDefaultTargetQuery(), TargetSide.Enemy), out _), $"{unit} stands idle.");
    }
}
