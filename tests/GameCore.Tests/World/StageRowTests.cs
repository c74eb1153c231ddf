/*
 * Checks how the cells of stage, village and challenge rows are read. Each test writes a single
 * row into a table in memory, loads it and looks at the result. Bad input is treated differently
 * by kind: a malformed drop is left out, an unreadable start time keeps the stage shut, an
 * unreadable offset becomes 0, and an unreadable challenge reward throws.
 */
using GameCore.MapGameCore;

namespace GameCore.Tests.World;

public class StageRowTests
{
    /// <summary>
    /// In the first case 1002 goes because its chance is given as 0, while 1003 names no chance and
    /// stays with 0. In the second, each entry fails on its own: three parts, an id that is no
    /// number, and an empty id.
    /// </summary>
    [Theory]
    [InlineData("1001#50/1002#0/1003", "1#1", "1001:50 1003:0")]
    [InlineData("1001#50#2/x/#3", "1#1", "")]
    [InlineData("1001#0.5", "", "")]
    public void AMalformedDropIsLeftOut(string items, string counts, string expected)
    {
        var stage = LoadStage($"drop_prob2='{items}' drop_count_prob2='{counts}'");
        Assert.Equal(expected, string.Join(' ', stage.DropGroups.SelectMany(group => group.DropProbs).Select(drop => $"{drop.uItemId}:{drop.fProb}")));
        // The index is the number at the end of the column name, here drop_prob2.
        Assert.All(stage.DropGroups, group => Assert.Equal(2, group.Index));
    }

    /// <summary>
    /// Both ends belong to the open time: 12:00 is open, one second later is not. An end date
    /// without a time means its midnight, so 00:01 on that day is too late. In open_cycle 1 is
    /// Monday and 7 is Sunday; the 9 matches neither and does no harm.
    /// </summary>
    [Theory]
    [InlineData("open_time='10:00' close_time='12:00'", "2026-01-05 10:00", true)]
    [InlineData("open_time='10:00' close_time='12:00'", "2026-01-05 12:00", true)]
    [InlineData("open_time='10:00' close_time='12:00'", "2026-01-05 09:59", false)]
    [InlineData("open_time='10:00' close_time='12:00'", "2026-01-05 12:00:01", false)]
    [InlineData("start_time='x'", "2026-01-05", false)]
    [InlineData("start_time='2026-01-05' end_time='2026-01-06'", "2026-01-06", true)]
    [InlineData("start_time='2026-01-05' end_time='2026-01-06'", "2026-01-06 00:01", false)]
    // 2026-01-05 is a Monday.
    [InlineData("open_cycle='1 7 9'", "2026-01-05", true)]
    [InlineData("open_cycle='1 7 9'", "2026-01-04", true)]
    [InlineData("open_cycle='1 7 9'", "2026-01-06", false)]
    public void OpenTimes(string columns, string now, bool open) => Assert.Equal(open, LoadStage(columns).CheckInOpenTime(DateTime.Parse(now)));

    [Fact]
    public void VillagePicturesStandAtTheirPlaces()
    {
        var village = TestGameData.Load(("village.xml",
            "<village id='1' sky='a b#1.5 c#x#2'><npc_var npc_id='7' action1='移動' action_offset1='1 2' action3='特殊' action_offset3='1'/></village>"))
            .Villages.Find(1)!;
        // An offset that is missing or unreadable counts as 0: "b#1.5" has no second one, and the
        // x of "c#x#2" is no number.
        Assert.Equal([new PicData("a", 0, 0), new PicData("b", 1.5f, 0), new PicData("c", 0, 2)], village.SkyDatas);
        // The missing action2 does not end the list, so action3 follows directly. "1 2" gives Y =
        // 2, and "1" alone leaves Y at 0.
        Assert.Equal([(NpcAction.Move, 2f), (NpcAction.Special, 0f)], village.NpcObjs[0].ActionDatas.Select(action => (action.Action, action.OffSet.Y)));
    }

    /// <summary>
    /// An empty cell means no reward and gives null; "5#2" pays two of item 5.
    /// </summary>
    [Theory]
    [InlineData("", null)]
    [InlineData("5#2", 2u)]
    public void AChallengePaysAnItem(string text, uint? count) => Assert.Equal(count, LoadOpinion(text).GetRewardItem()?.Num);

    /// <summary>
    /// An amount of 0 or none at all throws, so the mistake is not taken for a challenge without a
    /// reward.
    /// </summary>
    [Theory]
    [InlineData("5#0")]
    [InlineData("5")]
    public void AnUnreadableChallengeRewardIsAnError(string text) => Assert.ThrowsAny<Exception>(() => LoadOpinion(text).GetRewardItem());

    private static StageSetting LoadStage(string columns) => TestGameData.Load(("stage.xml", $"<stage id='1' {columns}/>")).Stages.Find(1)!;

    private static StageOpinionSetting LoadOpinion(string reward) =>
        TestGameData.Load(("stage_opinion.xml", $"<stage_opinion id='1' reward_item='{reward}'/>")).StageOpinions.Find(1)!;
}
