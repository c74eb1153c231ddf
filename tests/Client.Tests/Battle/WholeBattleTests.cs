using Assets.Modules.Battle;
using GameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Tools.Preview;

namespace Client.Tests.Battle;

/// <summary>Stages of the sample, fought by the AI on both sides.</summary>
public class WholeBattleTests(Xunit.Abstractions.ITestOutputHelper output) : StageTest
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
            var watch = System.Diagnostics.Stopwatch.StartNew();
            var f = Clock.Frame;
            var fight = new SampleFight(new SampleBattle(stage.Id).Deploy(Math.Max(1, stage.RecommendLv)));
            var set = watch.ElapsedMilliseconds;
            Play(fight, Leap);
            output.WriteLine($"{stage.Id} {fight.Result} r{fight.Battle.m_nRound}/{stage.RoundLimit} {set} {watch.ElapsedMilliseconds} ms {Clock.Frame - f} frames alive {fight.Battle.AllAliveUnits.Count()}/{fight.Battle.AllUnitList.Count}");
            Assert.True(fight.Result != BattleResultType.None && fight.Battle.m_TLSkill != 0, $"Nobody fought in stage {stage.Id}.");
        }
    }

    [Theory]
    [MemberData(nameof(Sweep))]
    public void TheSameSeedsGiveTheSameBattleHoweverItIsShown(uint stage, uint[] party)
    {
        var unseen = Record(Leap, 1);

        Assert.Equal(unseen, Record(Frame, 1));
        Assert.Equal(unseen, Record(2 * Frame, 1));
        Assert.NotEqual(unseen, Record(Leap, 2));

        List<string> Record(float frame, int seed)
        {
            var fight = new SampleFight(new SampleBattle(stage, seed).Deploy(12, party));
            var states = new List<string>();
            fight.Acted += () => states.Add(fight.Battle.DescribeState());
            Play(fight, frame);
            return [.. states, $"{fight.Result}, log {fight.Battle.Manager.StepCollection.CheckSum}"];
        }
    }

    public static IEnumerable<object[]> Sweep() => new uint[] { 100103, 100108, 100203, 100206, 100208, 200101, 200202, 300401, 400104, 800103, 600103, 700102 }.Select((s, i) => new object[] { s, new uint[] { (uint)(30001 + i), (uint)(10001 + i % 12), (uint)(10001 + (i + 3) % 12), (uint)(10001 + (i + 6) % 12), (uint)(10001 + (i + 10) % 12) } });

    private void Play(SampleFight fight, float frame)
    {
        var idle = 0;
        fight.Acted += () => idle = 0;
        while (!fight.IsOver)
        {
            Loop.Step(frame);
            if (++idle > Patience || fight.Battle.m_nRound > MostRounds || Errors.Count > 0)
                Assert.Fail($"Stage {fight.Battle.Manager.StageID} is stuck in {fight.Battle.ctrlState}:\n{fight.Battle.DescribeState()}\n{string.Join('\n', Errors)}");
        }
    }
}
