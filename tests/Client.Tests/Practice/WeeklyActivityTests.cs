using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Quest = GameCore.MapGameCore.M2C_GetAllActivityQuestReward.ResultType;

namespace Client.Tests.Practice;

public sealed class WeeklyActivityTests : IDisposable
{
    private readonly PracticeFiles _files = new(
        ("item.xml", "<item id='30' item_name='Ore' effect_type='物品'/>"),
        ("exp.xml", "<exp id='1' ap_limit='20'/>"),
        ("stage_area.xml", "<stage_area id='1'/><stage_area id='2'/>"),
        ("stage.xml", string.Concat(Enumerable.Range(1, 2).Select(id => $"<stage id='{id}' stage_area_id='{id}' open='true' stage_type='活動'/>"))),
        ("weekly_activity_table.xml", "<weekly_activity_table id='1' show='true' stage_area_id='1' end_time='2026-01-06' close_time='2026-01-07'/>"
            + "<weekly_activity_table id='2' show='true' stage_area_id='2' close_time='2026-01-07'/>"),
        ("activity_quest.xml", string.Concat(Enumerable.Range(1, 2).Select(id => $"<activity_quest id='{id}' weekly_activity_id='1' open='YES' get_item='30#2'/>"))));

    [Theory]
    [InlineData(5, 1, BattleStartResult.Success, Quest.Success)]
    [InlineData(6, 1, BattleStartResult.StageNotOpen, Quest.Success)]
    [InlineData(6, 2, BattleStartResult.Success, Quest.Success)]
    [InlineData(7, 2, BattleStartResult.StageNotOpen, Quest.DataError)]
    public void BattlesEndWithTheRewardsOrBefore(int day, uint stage, BattleStartResult battle, Quest claim)
    {
        _files.Now = new(2026, 1, day);
        using var server = _files.StartServer();
        using var client = new PlainClient(server.Address, "ann");
        Assert.Equal(battle, client.Ask<M2C_BattleStart>(new C2M_BattleStart { uStageID = stage }).Result);

        var claimed = client.Ask<M2C_GetAllActivityQuestReward>(new C2M_GetAllActivityQuestReward { QuestXids = [1, 2] });
        Assert.Equal(claim, claimed.Result);
        Assert.Equal(claim == Quest.Success ? [(30u, 4u)] : [], claimed.GetItems.Select(item => (item.uItemID, item.Num)));
    }

    public void Dispose() => _files.Dispose();
}
