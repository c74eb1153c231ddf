/*
 * Checks when MapManagerBase lets areas, stages and villages open, on tables of a few rows.
 * Progress reaches it in two ways: UpdateStage stores the results of stages, while level, story
 * flag and event point are passed with each question. Each case gets its own manager, so no
 * results carry over.
 */
using GameCore.MapGameCore;

namespace GameCore.Tests.World;

public class OpeningRulesTests
{
    private static readonly DateTime Now = new(2026, 1, 5);

    private readonly MapManagerBase maps = new(TestGameData.Load(
        ("stage.xml",
            "<stage id='1' open='true' limit_lv='5' pre_mainflag_id='3'/><stage id='2' open='true' pre_id='1 9'/>" +
            "<stage id='3' open='true' stage_type='活動'/><stage id='4'/>"),
        ("stage_area.xml",
            "<stage_area id='1' mainflag_id='5'/><stage_area id='2' eventpoint_id='7'/><stage_area id='3' eventpoint_id='8'/>"),
        ("event_point.xml", "<event_point id='10' groupid='7'/><event_point id='12' groupid='7'/>"),
        ("village.xml", "<village id='1'/><village id='2' pre_stage='1'/>")));

    /// <summary>
    /// Area 1 waits for story flag 5. Area 2 waits for event group 7 with the points 10 and 12: 11
    /// is not enough, 12 is. Group 8 of area 3 has no points, which leaves it open, and area 4 does
    /// not exist, which keeps it shut.
    /// </summary>
    [Theory]
    [InlineData(1, 4, 99, false)]
    [InlineData(1, 5, 0, true)]
    [InlineData(2, 0, 11, false)]
    [InlineData(2, 0, 12, true)]
    [InlineData(3, 0, 0, true)]
    [InlineData(4, 99, 99, false)]
    public void Areas(uint id, uint story, uint eventPoint, bool open) => Assert.Equal(open, maps.StageAreaIsOpen(id, story, eventPoint));

    [Fact]
    public void AStageThatWasOnlyPlayedOpensNothing()
    {
        // Stage 1 has no rate yet, so it counts as played but not won, and the result of stage 9
        // alone does not open stage 2. The null entry must be passed over.
        maps.UpdateStage([new StageData { StageId = 1 }, null, new StageData { StageId = 9, Rate = 1 }]);
        Assert.False(maps.StageIsOpen(2, Now));
        Assert.Equal((true, false), (maps.VillageIsOpen(1), maps.VillageIsOpen(2)));

        // Updates one stage and keeps the rest. Now that stage 1 has a rate, stage 2 and the
        // second village open.
        maps.UpdateStage(new StageData { StageId = 1, Rate = 2 });
        Assert.True(maps.StageIsOpen(2, Now));
        Assert.True(maps.VillageIsOpen(2));
    }

    /// <summary>
    /// Stage 1 needs both level 5 and story flag 3. Stage 4 is not marked open and stage 5 does not
    /// exist, so no level or flag helps them.
    /// </summary>
    [Theory]
    [InlineData(1, 4, 3, false)]
    [InlineData(1, 5, 2, false)]
    [InlineData(1, 5, 3, true)]
    [InlineData(4, 99, 99, false)]
    [InlineData(5, 99, 99, false)]
    public void StagesWaitForLevelAndStory(uint id, int level, uint story, bool open) => Assert.Equal(open, maps.StageIsOpen(id, Now, level, story));

    [Fact]
    public void OnlyEventStagesOpenForAnEvent() => Assert.Equal((false, true), (maps.ActivityStageIsOpen(1, Now), maps.ActivityStageIsOpen(3, Now)));
}
