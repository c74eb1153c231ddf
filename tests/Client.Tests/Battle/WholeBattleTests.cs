using Assets.Modules.Battle;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Tools.Preview;

namespace Client.Tests.Battle;

/// <summary>Stages of the sample, fought by the AI on both sides.</summary>
public class WholeBattleTests : StageTest
{
    private const float Frame = 1f / Clock.TargetRate;

    /// <summary>A frame in which every show is over.</summary>
    private const float Leap = 5;

    /// <summary>No show takes so many frames.</summary>
    private const int Patience = 900;

    private const int MostRounds = 60;

    [Fact]
    public void EveryStageIsFoughtToAResult()
    {
        foreach (var stage in GData.Instance.GetRequiredService<GameSettingContext>().Stages)
        {
            var fight = new SampleFight(new SampleBattle(stage.Id).Deploy(Math.Max(1, stage.RecommendLv)));
            fight.Acted += () => AssertNotIdle(fight.Battle);
            WatchUnits(fight.Battle);
            Play(fight, Leap);
            Assert.True(fight.Result != BattleResultType.None && fight.Battle.m_TLSkill != 0, $"Nobody fought in stage {stage.Id}.");
            Assert.Empty(Errors);
        }
    }

    [Theory]
    [InlineData(100203u, new uint[] { 30001, 10001, 10004, 10007, 10011 })]
    [InlineData(200101u, new uint[] { 30006, 10006, 10009, 10012, 10003 })]
    public void TheSameSeedsGiveTheSameBattleHoweverItIsShown(uint stage, uint[] party)
    {
        var shown = Record(1, Frame);

        Assert.Equal(shown, Record(1, 2 * Frame));
        Assert.NotEqual(shown, Record(2, Leap));
        Assert.Empty(Errors);
        Assert.Equal(shown, Record(1, Leap, isUnseen: true));
        Errors.RemoveAll(TestBattle.IsAboutAMissingShow);

        // The state after every action. Unseen, the battle loses all its content once the board stands: no timeline, sound or new figure.
        List<string> Record(int seed, float frame, bool isUnseen = false)
        {
            var board = new SampleBattle(stage, seed).Deploy(12, party);
            if (isUnseen)
                Asset.RemoveSource(Content);
            var fight = new SampleFight(board);
            var states = new List<string>();
            fight.Acted += () => states.Add($"{fight.Battle.StateHash()} {fight.Battle.DescribeState()}");
            Play(fight, frame);
            return [.. states, $"{fight.Result}, log {fight.Battle.Manager.StepCollection.CheckSum}"];
        }
    }

    /// <summary>Three heroes stand idle in the three gaps that the pups run for.</summary>
    [Fact]
    public void WhoBarsTheWayIsBitten()
    {
        foreach (var hero in GData.Instance.GetRequiredService<GameSettingContext>().Heros)
            hero.AiGroupId = 190;
        var fight = new SampleFight(new SampleBattle(500101).Deploy(4, 10001, 10003, 10002));
        while (!fight.IsOver && fight.Battle.m_nRound <= 6)
            Loop.Step(Leap);

        var heroes = fight.Battle.GetPlayerBattleUnitList.Select(unit => unit.m_BHero!).Where(hero => hero.dataType == BHero.DataType.Hero);
        Assert.All(heroes, hero => Assert.True(hero.m_HP < hero.TotalHPMax, $"{hero.pName} is unhurt."));
    }

    /// <summary>Who fights by the common rules does not end a turn while it could strike the nearest opponent.</summary>
    private static void AssertNotIdle(BattleBase battle)
    {
        if (battle.m_NowFocusUnit is { IsStandBy: true, IsAlive: true, Ai: { AID: >= BattleAiSetting.DefaultHeroAi and <= BattleAiSetting.DefaultEnemyAi } ai } unit)
            Assert.False(ai.TryActAttack(ai.QuerySide(ai.GetDefaultTargetQuery(), TargetSide.Enemy), out _), $"{unit} stands idle.");
    }

    private void Play(SampleFight fight, float frame)
    {
        var idle = 0;
        fight.Acted += () => idle = 0;
        while (!fight.IsOver)
        {
            Loop.Step(frame);
            if (++idle > Patience || fight.Battle.m_nRound > MostRounds)
                Assert.Fail($"Stage {fight.Battle.Manager.StageID} is stuck in {fight.Battle.ctrlState}:\n{fight.Battle.DescribeState()}\n{string.Join('\n', Errors)}");
        }
    }
}
