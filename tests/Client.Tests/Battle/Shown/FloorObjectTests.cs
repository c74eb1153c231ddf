/*
 * Puts floor objects on a sample stage and checks how they are drawn, when a find is there at all,
 * and how goal cells and named units enter the battle's result tables. xUnit makes a new instance
 * for each test, so the constructor gives each one its own battle. Most tests place an object
 * through Put and look at what it added to the battle's list. Whatever decides the outcome, such
 * as loaded quests or a row's Param, is set before that.
 */
using Assets.Modules.Battle;
using Assets.Modules.Quests;
using BattleSpace;
using GameCore.QuestsGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Tools.Preview;
using static Assets.Modules.Battle.BattleEventPos.EvensPosForce;
using static Assets.Modules.Battle.BattleFinishCondition;
using static Vyr.Tools.Preview.SampleBattle;

namespace Client.Tests.Battle.Shown;

public sealed class FloorObjectTests : StageTest
{
    private const uint Goal = 1;
    private const uint Chest = 101;
    private const uint Herb = 201;
    private const uint Lift = 305;
    private const uint ShardQuest = 7101;

    private readonly SampleBattle _sample;

    public FloorObjectTests() => _sample = new SampleBattle(100101);

    private BattleBase Battle => _sample.Battle;

    [Fact]
    public void Every_row_is_seen_on_its_cell()
    {
        // A find whose quest is not loaded is not put down, and Single in the loop would throw for
        // it. The completed quest keeps such a row in the check.
        GData.Instance.GetRequiredService<QuestManager>().LoadData([new QuestData { QuestXid = ShardQuest, Step = QuestData.Status.COMPLETE }]);
        foreach (var row in Battle.m_Settings.BattleObjs.Where(row => row.Id != Goal))
        {
            var thing = Put(row.Id).Single().Object;
            Assert.True(thing.GetAllBelow<Graphic>().Any(part => part.Object.Name != "Shadow"), $"{row} has no picture.");
            Assert.Equal(Battle.GetBattleCell(3, 3)!.Object.LocalPosition + BattleUnit.UnitOffset, thing.LocalPosition);
        }
    }

    [Fact]
    public void Who_stands_on_a_thing_is_drawn_over_it()
    {
        var figure = _sample.Deploy().Battle.GetPlayerBattleUnitList[0];
        Assert.True(Put(Lift).Single().Object.GetBelow<Canvas>()!.Order < figure.VisibleOrder);
    }

    /// <summary>
    /// The rows run through one cycle, br fr fl bl, from different starts, because the camera turns
    /// after each look. The first letter ends the animator's state and the second tells the
    /// mirroring: state wb with a negative X scale reads as bl.
    /// </summary>
    [Theory]
    [InlineData(MoveDirect.UP, "br fr fl bl")]
    [InlineData(MoveDirect.DOWN, "fl bl br fr")]
    [InlineData(MoveDirect.LEFT, "fr fl bl br")]
    [InlineData(MoveDirect.RIGHT, "bl br fr fl")]
    public void A_chest_shows_the_side_that_the_camera_sees_and_is_gone_when_opened(MoveDirect facing, string sides)
    {
        var chest = Put(Chest).Single();
        chest.aUnitMoveDirect = facing;
        foreach (var side in sides.Split(' '))
        {
            Assert.Equal($"w{side}", chest.Animator!.State + (chest.Object.LocalScale.X < 0 ? "l" : "r"));
            Battle.CamereRotation(bLeft: false);
        }

        _sample.Run(chest.OpenBoxAnim(Asset.Load<Template>("BattleObj/Boulder/Boulder")));
        Assert.Empty(chest.Object.GetAllBelow<Graphic>());
    }

    /// <summary>
    /// With -1 no quest is needed, and a text that is no number hides the find. With 7, quest 7
    /// must be loaded: COMPLETE shows the find, FINISH hides it unless isTool is true.
    /// </summary>
    [Theory]
    [InlineData("-1", null, false, true)]
    [InlineData("herb", null, false, false)]
    [InlineData("7", null, false, false)]
    [InlineData("7", QuestData.Status.COMPLETE, false, true)]
    [InlineData("7", QuestData.Status.FINISH, false, false)]
    [InlineData("7", QuestData.Status.FINISH, true, true)]
    public void A_find_lies_there_while_its_quest_runs(string param, QuestData.Status? step, bool isTool, bool isShown)
    {
        Battle.m_Settings.BattleObjs.Find(Herb)!.Param = param;
        GData.Instance.GetRequiredService<QuestManager>().LoadData(step == null ? [] : [new QuestData { QuestXid = 7, Step = step.Value }]);
        Assert.Equal(isShown, Put(Herb, isTool).Any());
    }

    [Fact]
    public void Goal_cells_and_named_units_are_entered_once_for_their_side()
    {
        var enemy = _sample.Layout.BirthPoints.First(birth => birth.cBirthType == MapUnitBirthPos.BirthType.Enemy).uHeroID;
        // The second goal on (2, 3) must not add a second key, and the goal for all, the chest and
        // the unknown id 9999 must leave the tables alone.
        _sample.Events.AddRange([ObjectAt(Goal, 2, 3), ObjectAt(Goal, 2, 3), ObjectAt(Goal, 5, 5, ForEnemy), ObjectAt(Goal, 6, 6, ForAll), ObjectAt(Chest, 0, 0), ObjectAt(9999, 4, 4)]);
        Battle.m_BattleFinishCondition = new BattleFinishCondition
        {
            WinCondition = [ResultCondition.PointsOne, ResultCondition.SpecificDeadforEnemyXml],
            WinParam = [0, (int)enemy],
            LoseCondition = [ResultCondition.SpecificDeadforHeroXml, ResultCondition.PointsAll],
            LoseParam = [10002],
        };
        _sample.Deploy();
        Battle.SetThisBattleAllResult(null);

        Assert.Equal([new GridPos(2, 3)], Battle.m_CheckingWinPosForPlayer.Keys);
        Assert.Equal([new GridPos(5, 5), new GridPos(5, 5)], Battle.m_CheckingWinPosForEnemy.Keys.Concat(Battle.m_CheckingLosePosForEnemy.Keys));
        Assert.Equal(Battle.GetEnemyBattleUnitList.Where(unit => unit.HeroId == enemy), Battle.m_DefeatTarget);
        Assert.Equal(10002u, Assert.Single(Battle.m_ProtectTarget).HeroId);
        Assert.True(Battle.GetBattleCell(2, 3)!.IsPlayerEventPos && Battle.GetBattleCell(5, 5)!.IsEnemyEventPos);
        Assert.True(Battle.GetBattleCell(6, 6) is { IsPlayerEventPos: false, IsEnemyEventPos: false });
    }

    /// <summary>
    /// Finds the new objects by skipping as many as were there before, which needs the list to
    /// append at its end. The result is lazy, so read it before the next Put.
    /// </summary>
    private IEnumerable<BattleFloorObj> Put(uint id, bool isTool = false)
    {
        var before = Battle.AllBattleObjs.Count;
        _sample.Run(Battle.SetBattleObjS([ObjectAt(id, 3, 3)], isTool));
        Step(3);
        return Battle.AllBattleObjs.Skip(before);
    }
}
