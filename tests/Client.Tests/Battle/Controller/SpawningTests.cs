/*
 * Checks which units appear, where, and in what state, when a battle is filled from birth lists,
 * dungeon records, reinforcement events, a stage row's text or an arena record. The test framework
 * makes a new instance for each case, so each has its own SampleBattle. A test prepares the
 * battle, runs one of its spawning routines to the end through the sample, and then reads the unit
 * list.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using GameCore.PvpGameCore;
using Norv.Utilities;
using Vyr.Tools.Preview;
using static Assets.Modules.Battle.MapUnitBirthPos;

namespace Client.Tests.Battle.Controller;

public class SpawningTests : StageTest
{
    private const uint Slime = 30001010, Crab = 30010040, Crow = 30006020, Golem = 30109120;

    private readonly SampleBattle _sample;

    public SpawningTests() => _sample = new(100101);

    private BattleBase Battle => _sample.Battle;

    [Fact]
    public void EnemiesAreDrawnInTheOrderOfTheirBirths()
    {
        for (var seed = 0; seed < 12; seed++)
        {
            // The twin starts from the same seed and replays the draws that spawning should make.
            // Units pile up in one battle over the twelve rounds, hence the count taken
            // beforehand.
            var (random, twin, before) = (new MersenneTwister(seed), new MersenneTwister(seed), Battle.AllUnitList.Count);
            List<uint> expected = [Crow];
            // The boss birth and the plain Crow cost no draw. The third birth draws once for its
            // chance of 50 and, if it comes up, once more for the kind: 0 to 30 gives Slime, 31 to
            // 100 gives Crow, and Crab with its weight of 0 never comes. The birth at column 99
            // yields neither a unit nor a draw.
            if (twin.Next() % 100 < 50)
                expected.Add(twin.Next() % 101 <= 30 ? Slime : Crow);
            expected.Add(Golem);
            // One more draw is due after the kinds are settled; the last birth asks for a random
            // angle.
            twin.Next();
            _sample.Run(Battle.InitBattleUnit(
                [
                    new(BirthType.Boss, new(3, 3), Slime, 50),
                    new(BirthType.Enemy, new(3, 4), Crow, 0),
                    new(BirthType.Enemy, new(3, 5), [Slime, Crab, Crow], [30, 0, 70], 50),
                    new(BirthType.Enemy, new(99, 5), [Slime, Crab, Crow], [30, 0, 70], 0),
                    new(BirthType.Other, new(4, 4), Golem, 0) { aDefaultAT = AngleType.Random },
                ], null, random, null));
            Assert.Equal(expected, Battle.AllUnitList.Skip(before).Select(unit => unit.HeroId));
            // Equal next numbers show that both generators have been drawn from equally often,
            // which the list of units alone would not reveal.
            Assert.Equal(twin.Next(), random.Next());
        }
    }

    [Fact]
    public void ADungeonBringsItsWoundedBackAndLeavesTheFallenOut()
    {
        // Each record belongs to the birth with the same index. A loss of 100 leaves that unit
        // out, and an EnemyId replaces the kind that the birth names.
        DungeonData[] kept =
        [
            new() { Type = 2, Index = 0, HpLost = 100 }, new() { Type = 2, Index = 1, EnemyId = Crab, HpLost = 40 },
            new() { Type = 2, Index = 2, EnemyId = Golem, HpLost = 40 },
        ];
        // The births lie at y 3 to 6. The first has fallen, the next two come back as Crab and
        // Golem, and the fourth has no record and stays a Slime. The action order counts only
        // those who appear, so it starts at 1 for the unit at y 4.
        _sample.Run(Battle.InitBattleUnit([.. Enumerable.Range(3, 4).Select(y => new MapUnitBirthPos(BirthType.Enemy, new(3, y), Slime, 0))], null, new(1), kept));
        Assert.Equal([(Crab, 1u, 4), (Golem, 2u, 5), (Slime, 3u, 6)], Battle.AllUnitList.Select(unit => (unit.HeroId, unit.ActionOrder, unit.m_Pos.y)));
        // HpLost is a percentage of the maximum: with 1000 HP, a loss of 40 leaves 600.
        Assert.All(Battle.AllUnitList.Take(2).Select(unit => unit.m_BHero!), hurt => Assert.Equal(hurt.TotalHPMax - hurt.TotalHPMax * 2 / 5, hurt.m_HP));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ReinforcementsThatComeTogetherTakeAFreeCellEach(bool noAnimation)
    {
        const uint Boulder = 302;
        // The boulder blocks one neighbour of the wanted cell, so the second arrival has to turn
        // to (3, 4).
        _sample.Run(Battle.SetBattleObjS([SampleBattle.ObjectAt(Boulder, 5, 4)], editor: false));
        // The camera is turned before anybody arrives, so that the check below shows newcomers
        // taking over its present rotation.
        Battle.CamereRotation(false, true);
        var call = new BattleEventPos { cEventType = BattleEventPos.EventType.Enemy_Reinforce, vPos = new(4, 4), pParam = ["2", $"{Slime}"] };
        // The first call is only started here and finished after the second, so both are under way
        // together and must not claim the same cell.
        var first = Battle.StartRoutine(Battle.AddReinforce(call, noAnimation));
        _sample.Run(Battle.AddReinforce(call, noAnimation));
        StepUntilDone(first);
        Assert.Equal([new GridPos(4, 4), new GridPos(3, 4)], Battle.GetEnemyBattleUnitList.Select(unit => unit.m_Pos));
        Assert.All(Battle.AllUnitList, unit => Assert.Equal((Battle.m_CameraRotationType, 1f, 1f), (unit.aCameraRoteType, unit.UnitAlpha, unit.GetColor().A)));
        Assert.False(Battle.m_IsCounterMode);
        Assert.Empty(Battle.Object.GetAllBelow<TimeLineEditor>());
    }

    [Fact]
    public void AStageWithoutAFileTakesItsBirthsFromItsRow()
    {
        // Entries are parted by #. The malformed one is passed over and only the Slime's entry
        // puts a unit on the board, yet the monster count comes to 2.
        _sample.Run(Battle.InitBattleUnit($"0-3,3-0-1#nonsense#1-4,4-{Slime}-0-1#1-4,5-7/2"));
        Assert.Equal((2, 1, MoveDirect.DOWN), (Battle.MaxMonsterCount, Battle.m_InitEnemyCount, Battle.GetBirthMD(Battle.m_PlayerCells.Single())));
        Assert.Equal((Slime, MoveDirect.UP), Battle.AllUnitList.Select(unit => (unit.HeroId, unit.aUnitMoveDirect)).Single());
    }

    [Fact]
    public void TheArenasDefendersStandWhereTheirOwnerPutThem()
    {
        MonsterPvpPartyData At(int y, uint order) => new(default, default, (byte)PartyType.Def, 4, y, order, new MonsterData { Gene = 101, SettingId = 30001, Level = 1, Star = 1 });
        // The defenders come from this message, not from the births, so it must be set before the
        // spawning routine runs. One defender is saved at (4, 5), which is an enemy birth, and
        // appears there with its order of 7. The other is saved at (4, 9), where there is no
        // birth, and is left out.
        Battle.Manager.SetSrtting(new M2C_BattleStart
        {
            battleType = BattleType.MonsterPvp, AtkerMonsterPvpPlayer = new(), DeferMonsterPvpPlayer = new() { PartyDatas = [At(5, 7), At(9, 8)] },
        });
        _sample.Run(Battle.InitMonsterPvpBattleUnit([new(BirthType.Player, new(3, 3), 0, 0), new(BirthType.Enemy, new(4, 4), 0, 0), new(BirthType.Enemy, new(4, 5), 0, 0)]));
        Assert.Equal((new GridPos(4, 5), 7u, true), Battle.AllUnitList.Select(unit => (unit.m_Pos, unit.ActionOrder, unit.IsAlive)).Single());
        Assert.Single(Battle.m_PlayerCells);
    }
}
