/*
 * Feeds small XML rows to TestGameData.Load and checks the main flags that come out, or the error
 * that stops the load. Find looks a flag up by the id written in its row, so the two must match.
 */
namespace GameCore.Tests.GameData;

public class StoryRowTests
{
    [Fact]
    public void IdListsSkipWhatIsNoNumberAndRepeats()
    {
        // The x is skipped and the second 3 is dropped, so 3/x/5/3 leaves 3 and 5 in written
        // order.
        var flag = TestGameData.Load(("main_flag.xml", "<main_flag id='9' trigger_action='通過關卡' pre_mainflag='3/x/5/3'/>")).MainFlag.Find(9)!;
        Assert.Equal([3u, 5u], flag.PreMainFlagIDs);
        // A row without condition_value gives an empty list, not null.
        Assert.Empty(flag.ConditionValues);
    }

    [Theory]
    [InlineData(4, true, false)]
    [InlineData(5, false, false)]
    [InlineData(5, true, true)]
    public void AStepOfTheStoryWaitsForOthersAndForStages(uint reached, bool stageIsPassed, bool canFollow)
    {
        // Both conditions must hold: with 4 reached, predecessor 5 is still open even though stage
        // 100101 is passed, and with 5 reached the unpassed stage blocks.
        var flag = TestGameData.Load(("main_flag.xml",
            "<main_flag id='9' trigger_action='ClearStage' pre_mainflag='3/5' pre_condition='ClearStage' condition_value='100101'/>")).MainFlag.Find(9)!;
        Assert.Equal(canFollow, flag.IsMainFlagsPreAllOK(reached, stage => stage == 100101 && stageIsPassed));
    }

    /// <summary>
    /// In the last case group 1 is complete, so the message has to carry the id of group 2, which
    /// lacks its name.
    /// </summary>
    [Theory]
    [InlineData("main_flag.xml", "<main_flag id='9'/>", "GameCore.TalkRelatedGameCore.MainFlagSetting.Id is Error Data.")]
    [InlineData("review.xml", "<review id='9' review_type='主線劇情'/>", "ReviewSetting.ChapterName is empty.")]
    [InlineData("review.xml", "<review id='9' review_type='主線劇情' chapter_name='a'/>", "ReviewSetting.ChapterName's ableObjs is null")]
    [InlineData("review.xml",
        "<review id='9' review_type='主線劇情' chapter_name='a'><review_group review_id='1' review_name='b'/><review_group review_id='2'/></review>",
        "review_group value error , id = 2")]
    public void ABrokenRowStopsTheLoad(string file, string row, string message) =>
        Assert.Contains(message, Assert.ThrowsAny<Exception>(() => TestGameData.Load((file, row))).Message);
}
