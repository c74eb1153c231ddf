/*
 * Checks the lookups that GameSettingContext derives from its tables during a load, such as stages
 * by area and genes by monster, and that Clear makes it ready for another load. The loading tests
 * write just the tables they look at, and TestGameData adds the rest. The weekly refresh time is
 * checked without any table.
 */
using GameCore.BadgesGameCore;

namespace GameCore.Tests.GameData;

public class GameSettingContextTests
{
    /// <summary>
    /// Stage 2 has a negative chapter and stage 3 no area, so they show what the lookups leave out.
    /// </summary>
    private const string Stages =
        "<stage id='1' stage_area_id='7' chapter='0'/><stage id='2' stage_area_id='7' chapter='-1'/><stage id='3' chapter='1'/>";

    private const string Gene = "able_val1='1' able_val2='1' able_val3='1' open_type1='魔獸餵食次數' open_type2='魔獸餵食次數' open_type3='魔獸餵食次數'";

    [Fact]
    public void StagesAreIndexedByAreaAndChapter()
    {
        var settings = TestGameData.Load(
            ("stage.xml", Stages),
            ("stage_area.xml", "<stage_area id='7'/><stage_area id='8' village_id='1'/><stage_area id='9'/>"));

        Assert.Equal([1u, 2u], settings.StagesOfStageArea[7].Select(stage => stage.Id));
        Assert.Equal([1u], settings.ChaptersOfStageArea[7][0].Select(stage => stage.Id));
        // Stage 2 belongs to the area, but its chapter of -1 gets no entry.
        Assert.Single(settings.ChaptersOfStageArea[7]);
        // Neither area 8 nor area 9 has stages; area 8 has a village_id and gets an empty entry,
        // area 9 gets none.
        Assert.Empty(settings.StagesOfStageArea[8]);
        Assert.False(settings.StagesOfStageArea.ContainsKey(9));
    }

    [Fact]
    public void GenesAreIndexedByGroupAndByWhatOpensThem()
    {
        var settings = TestGameData.Load(
            ("monster_gene.xml", $"<monster_gene id='1' group='5' prob='10' {Gene}/><monster_gene id='2' group='6' prob='20' {Gene}/><monster_gene id='3' group='5' prob='30' {Gene}/>"),
            ("monster.xml", "<monster id='1' name='a' gene='6 5'/><monster id='2' name='b'/>"));

        // The order follows gene='6 5': group 6 gives gene 2, then group 5 gives 1 and 3. The
        // weights stand at the same places.
        Assert.Equal([2u, 1u, 3u], settings.GroupOfGeneProbability[1].GeneIds);
        Assert.Equal([20, 10, 30], settings.GroupOfGeneProbability[1].Weights);
        Assert.Empty(settings.GroupOfGeneProbability[2].GeneIds);
        // Each gene names the same opening condition three times but is listed once, so the count
        // is 3 and not 9.
        Assert.Equal(3, Assert.Single(settings.GeneOpenTypeGroups).Value.Count);
    }

    [Theory]
    [InlineData("5 5", false)]
    // Places without a gene may hold the same number.
    [InlineData("5 0 0", true)]
    public void AMonsterDrawsNoGeneTwice(string groups, bool accepted)
    {
        var error = Record.Exception(() => TestGameData.Load(
            ("monster_gene.xml", $"<monster_gene id='1' group='5' prob='10' {Gene}/>"),
            ("monster.xml", $"<monster id='1' name='a' gene='{groups}'/>")));
        Assert.Equal(accepted, error == null);
    }

    [Fact]
    public void ASecondLoadLeavesNothingOfTheFirst()
    {
        var settings = TestGameData.Load(
            ("stage.xml", Stages), ("stage_area.xml", "<stage_area id='7'/>"),
            ("sysval.xml", TestGameData.Least["sysval.xml"] + "<sysval id='12' sp_val='05:00:00'/><sysval id='201' sp_val='1.5'/>"));
        Assert.Equal(TimeSpan.FromHours(5), settings.DefaultRefreshTime);
        Assert.Equal(1.5f, settings.BadgeValueGroupDatas[BadgeAbleData.ValueGroup.Small].AbleDatas[BadgeAbleData.AbleType.Hp]);

        settings.Clear();
        // This load has just the least rows, so any stage or badge value found afterwards would be
        // left from the first.
        TestGameData.Load(settings);

        Assert.Empty(settings.StagesOfStageArea);
        Assert.Empty(settings.BadgeValueGroupDatas[BadgeAbleData.ValueGroup.Small].AbleDatas);
    }

    /// <summary>
    /// The refresh moment itself counts as past: at 04:59 on Monday the next one is still that day,
    /// at 05:00 it is a week later.
    /// </summary>
    [Theory]
    // 2026-01-05 is a Monday.
    [InlineData("2026-01-05 04:59", DayOfWeek.Monday, "2026-01-05 05:00")]
    [InlineData("2026-01-05 05:00", DayOfWeek.Monday, "2026-01-12 05:00")]
    [InlineData("2026-01-05 06:00", DayOfWeek.Sunday, "2026-01-11 05:00")]
    [InlineData("2026-01-10 06:00", DayOfWeek.Monday, "2026-01-12 05:00")]
    public void NextWeekTime(string now, DayOfWeek day, string expected) =>
        Assert.Equal(DateTime.Parse(expected).Ticks, GameSettingContext.GetNextWeekTime(TimeSpan.FromHours(5), day, DateTime.Parse(now)));
}
