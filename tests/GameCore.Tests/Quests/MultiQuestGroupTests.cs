/*
 * Checks when quests of a timed event group count, which events a player may choose from, and how
 * finished quests score. Event 1 is alone in its group and its tabs follow the day the player was
 * created, whereas events 11 and 12 share group 2 and follow the dates in their tabs. All tests
 * read the same settings, and Created supplies the player's first day.
 */
using GameCore.MultiQuestGroupGameCore;
using GameCore.QuestsGameCore;

namespace GameCore.Tests.Quests;

public class MultiQuestGroupTests
{
    private const string Times = "start_time='2026-01-01' end_time='2026-02-01' break_time='2026-02-03'";

    /// <summary>
    /// Late in the evening on purpose for the cases below: days are counted by date, not in spans
    /// of 24 hours from this moment.
    /// </summary>
    private static readonly DateTime Created = new(2026, 1, 1, 20, 0, 0);

    private readonly GameSettingContext settings = TestGameData.Load(
        ("quest.xml", string.Concat(Enumerable.Range(1, 4).Select(id => $"<quest id='{id}' classification='群組任務'/>"))),
        ("item.xml", "<item id='5' item_name='a' effect_type='物品'/>"), ("hero.xml", "<hero id='6'/>"),
        ("multi_quest_group.xml",
            $"<multi_quest_group id='1' group_id='1' {Times} tar_1_type='道具' tar_1_award='5 2' tar_3_type='英雄' tar_3_award='6'>" +
            Tab("2026-01-01", "2026-01-02", 1, 10) + Tab("2026-01-01", "2026-01-02", 1, 1) + Tab("2026-01-01", "2026-01-02", 1, 1) + Tab("2026-01-01", "2026-01-02", 2, 5) +
            $"</multi_quest_group><multi_quest_group id='12' group_id='2' {Times}>{Tab("2026-01-03", "2026-01-10", 3, 7)}</multi_quest_group>" +
            $"<multi_quest_group id='11' group_id='2' {Times}>{Tab("2026-01-01", "2026-01-05", 3, 7)}</multi_quest_group>"));

    /// <summary>
    /// Quest 1 lasts from the creation date through the fifteenth day and ends at midnight on the
    /// 16th. Quest 2 sits in the fourth tab, which opens on the fourth day, January 4, despite its
    /// written dates. Quest 3 follows event 12, the joined one, up to midnight at the start of
    /// January 10; event 11 would have ended on the 5th. Quest 4 is in no event.
    /// </summary>
    [Theory]
    [InlineData(1, "2026-01-01 21:00", true)]
    [InlineData(1, "2026-01-15 23:00", true)]
    [InlineData(1, "2026-01-16", false)]
    [InlineData(2, "2026-01-03", false)]
    [InlineData(2, "2026-01-04", true)]
    [InlineData(3, "2026-01-10", true)]
    [InlineData(3, "2026-01-10 00:01", false)]
    [InlineData(4, "2026-01-02", false)]
    public void AQuestCountsInItsDays(uint quest, string now, bool expected)
    {
        var joined = new MultiQuestGroupManagerBase();
        joined.UpdateData([new MultiQuestGroupData { SettingId = 12 }]);
        Assert.Equal(expected, settings.MultiQuestGroupRelation.QuestCheckCan(quest, DateTime.Parse(now), joined, Created));
    }

    [Fact]
    public void APlayerChoosesAmongSeveralEventsOnly()
    {
        // Group 1 has a single event, so there is nothing to choose. Group 2 comes back ordered by
        // id, although its rows list 12 first.
        Assert.Null(settings.MultiQuestGroupRelation.GetSetlectMultiQuestGroup(1));
        Assert.Equal([11u, 12u], settings.MultiQuestGroupRelation.GetSetlectMultiQuestGroup(2)!.Select(group => group.Id));
    }

    [Fact]
    public void OpenTabsScore()
    {
        var quests = new QuestManagerBase(settings);
        quests.UpdateQuest([new QuestData { QuestXid = 1, Step = QuestData.Status.FINISH }, new QuestData { QuestXid = 2, Step = QuestData.Status.FINISH }]);
        var starter = settings.MultiQuestGroups.Find(1)!;
        // One more tab opens each day: on day two the first two tabs score 10 + 1, and on day four
        // all of them score 10 + 1 + 1 + 5. Quest 1 scores in each open tab that names it.
        Assert.Equal(11, starter.GetTotalMultiQuestScore(quests, Created.AddDays(1), Created));
        Assert.Equal(17, starter.GetTotalMultiQuestScore(quests, Created.AddDays(3), Created));
        // The second award is absent from the row and is skipped without ending the list.
        Assert.Equal([5u, 6u], starter.Awards.Select(award => award.AwardId));
    }

    private static string Tab(string start, string end, uint quest, int score) =>
        $"<date_multi_quests date_start_time='{start}' date_end_time='{end}'><quest_infos quest_id='{quest}' quest_score='{score}'/></date_multi_quests>";
}
