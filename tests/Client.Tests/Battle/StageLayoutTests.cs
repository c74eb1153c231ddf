/*
 * Reads the text forms of a stage layout and writes them back, to pin down their defaults, what
 * they reject and what they keep. Two further tests cover which events use up a random number and
 * which parameters an event gives out for its type, condition and side. Everything runs on plain
 * objects, without a scene or a battle.
 */
using Assets.Modules.Battle;
using Norv.Utilities;
using static Assets.Modules.Battle.BattleEventPos;
using static Assets.Modules.Battle.BattleFinishCondition;
using static Assets.Modules.Battle.MapUnitBirthPos;

namespace Client.Tests.Battle;

public class StageLayoutTests
{
    /// <summary>
    /// A missing fourth field becomes 3 and a missing fifth 0. A sixth field costs the chance: 50
    /// is read as 0. Fewer than three fields, a position without a comma or a hero that is no
    /// number give null.
    /// </summary>
    [Theory]
    [InlineData("1-3,4-1001", "1-3,4-1001-3-0")]
    [InlineData("1-3,4-1001-2", "1-3,4-1001-2-0")]
    [InlineData("1-3,4-1001-2-80", "1-3,4-1001-2-80")]
    [InlineData("1-5,5-1001-2-50-7", "1-5,5-1001-2-0")]
    [InlineData("1-3,4", null)]
    [InlineData("1-3-1001", null)]
    [InlineData("1-3,4-x", null)]
    public void BirthPointsHaveAShortForm(string text, string? read) => Assert.Equal(read, MapUnitBirthPos.Create(text)?.ToString());

    [Fact]
    public void AFileComesBackToTheByte()
    {
        var layout = new StageLayout
        {
            BirthPoints = [new(BirthType.Player, new(2, 3), 0, 0), new(BirthType.Enemy, new(5, 5), [1, 2, 3], [50, 30, 20], 80)],
            Events = [new() { vPos = new(4, 4), cEventType = EventType.EventPos, pParam = ["9", "a#b;c%", "", "100"] }],
            MonsterMaxCount = 2,
            FinishCondition = new() { WinCondition = [ResultCondition.Round, ResultCondition.None], WinParam = [9, 0] },
        };
        var text = layout.ToFileText();
        var copy = StageLayout.FromFileText(text);
        Assert.Equal(text, copy.ToFileText());
        // The parameter holds # on purpose: that sign also separates the sections of the file
        // text, so it must survive the way out and back.
        Assert.Equal("a#b;c%", copy.Events[0].pParam[1]);
        Assert.Equal([9, 0], copy.FinishCondition.WinParam);
        Assert.StartsWith("{\"cBirthType\":0,\"vPos\":{\"x\":2,\"y\":3},\"uHeroID\":0,\"aDefaultMD\":3,\"nAppearProb\":0,\"aDefaultAT\":0,", text);

        var empty = StageLayout.FromFileText("##x");
        Assert.Equal((0, 0, 0), (empty.BirthPoints.Count, empty.Events.Count, empty.MonsterMaxCount));
        Assert.Equal([ResultCondition.ForceAllDead, ResultCondition.None], empty.FinishCondition.LoseCondition);
    }

    [Fact]
    public void AStageStringHoldsBirthPointsAndTheMonsterLimit()
    {
        // The middle birth point has only two fields and is dropped, the first gets its defaults 3
        // and 0, and the number after the slash is the monster limit.
        var layout = StageLayout.FromStageString("0-2,3-0#1-5,5#1-5,5-1001-2-50/1");
        Assert.Equal("0-2,3-0-3-0#1-5,5-1001-2-50/1", layout.ToStageString());
        Assert.Equal(0, StageLayout.FromStageString("0-2,3-0/many").MonsterMaxCount);
    }

    [Fact]
    public void OnlyEventsWithAChanceTakeADraw()
    {
        static BattleEventPos Event(string chance, EventType type = EventType.EventPos) =>
            new() { cEventType = type, pParam = ["", "", "", chance] };
        var layout = new StageLayout { Events = [Event("0"), Event("100"), Event("5", EventType.Enemy_Reinforce)] };
        var (random, twin) = (new MersenneTwister(1), new MersenneTwister(1));
        Assert.Equal([1, 2, 3], layout.DrawEvents(random).Select(boardEvent => boardEvent.nIndex));
        // Both generators share a seed, so after one number from the twin they agree only if
        // DrawEvents took exactly one for its three events. The chance 0 lets its event through
        // and does not shut it out.
        twin.Next();
        Assert.Equal(twin.Next(), random.Next());
    }

    [Fact]
    public void ParametersAnswerOnlyToTheirTypeAndCondition()
    {
        var board = new BattleEventPos { cEventType = EventType.EventPos, cEventCondition = EventCondition.EnemyHPRate, pParam = ["50", "7", "8", ""] };
        Assert.Equal((0.5f, 8u, 0u, 7u), (board.GetConHpRateParam(), board.GetConFocusHeroOrEnemyID(), board.GetParamHeroID(), board.GetParamBattleObjID()));
        Assert.Equal((50u, 0u), (board.GetPlayerEventID(), board.GetEnemyEventID()));
        board.cEvensPosForce = EvensPosForce.ForAll;
        Assert.Equal((50u, 50u), (board.GetPlayerEventID(), board.GetEnemyEventID()));
        board.cEventCondition = EventCondition.Round;
        // Under another condition the rate is a negative number, which cannot be mistaken for a
        // share of HP such as 0.5.
        Assert.Equal(-0.09f, board.GetConHpRateParam());
    }
}
