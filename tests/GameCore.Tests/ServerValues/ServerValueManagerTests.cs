/*
 * Checks how values and switches set by the server are read. Sets of one type that are open at the
 * given time add up, a bonus can be bound to kinds of stage, and a switch counts as on at 1. xUnit
 * makes a new instance for each case, so each starts with an empty manager.
 */
using GameCore.MapGameCore;
using GameCore.ServerValuesGameCore;
using SetType = GameCore.ServerValuesGameCore.ServerSetData.Type;

namespace GameCore.Tests.ServerValues;

public class ServerValueManagerTests
{
    private static readonly DateTime Now = new(2026, 1, 1, 12, 0, 0);

    private readonly ServerValueManagerBase values = new();

    [Fact]
    public void OpenSetsAddUp()
    {
        // With nothing loaded the answer is 1. Once sets are loaded, a type without any gives 0,
        // as the last check shows.
        Assert.Equal(1, values.GetServerSet(SetType.StageApBonus, Now));
        // 0.5 + 0.25 = 0.75: set 1 ends exactly at Now and still counts, set 3 starts one tick too
        // late, and set 4 is of another type.
        values.LoadData([],
        [
            Set(1, SetType.StageApBonus, 0.5, end: Now),
            Set(2, SetType.StageApBonus, 0.25),
            Set(3, SetType.StageApBonus, 9, start: Now.AddTicks(1)),
            Set(4, SetType.StageMoneyBonus, 2),
        ], []);
        Assert.Equal(0.75, values.GetServerSet(SetType.StageApBonus, Now));
        Assert.Equal(0, values.GetServerSet(SetType.StageItemProbBonus, Now));
    }

    [Theory]
    [InlineData(StageType.Event, 2)]
    [InlineData(StageType.Main_Simple, 0)]
    [InlineData(StageType.Dungeon, 0)]
    public void StageBonusesHoldForTheirKindsOfStage(StageType stageType, double expected)
    {
        var set = Set(1, SetType.StageMoneyBonus, 2);
        // With this flag the bonus reaches event stages; the other two kinds tested get 0.
        set.StageFlag = 4;
        values.AddServerSet([set]);
        Assert.Equal(expected, values.GetServerSet(SetType.StageMoneyBonus, stageType, Now));
    }

    [Fact]
    public void OnlyOneIsOn()
    {
        // The value 2 is not on, and neither is a switch that was not sent, such as GuildSystem.
        values.UpdateServerSwitch([new() { type = ServerSwitchData.Type.ShopSystem, Switch = 1 }, new() { type = ServerSwitchData.Type.CheatMode, Switch = 2 }]);
        Assert.True(values.CheckSwitchOnOff(ServerSwitchData.Type.ShopSystem));
        Assert.False(values.CheckSwitchOnOff(ServerSwitchData.Type.CheatMode));
        Assert.False(values.CheckSwitchOnOff(ServerSwitchData.Type.GuildSystem));
    }

    /// <summary>
    /// Times left at their default set no limit: set 2 above has neither start nor end and is open
    /// at Now.
    /// </summary>
    private static ServerSetData Set(uint id, SetType type, double value, DateTime start = default, DateTime end = default) =>
        new() { Id = id, SetType = (byte)type, Value = value, StartTime = start, EndTime = end };
}
