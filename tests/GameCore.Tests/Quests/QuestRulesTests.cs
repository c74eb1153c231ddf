/*
 * Checks the quest rules that need no recorded progress: when daily quests run out, what must hold
 * before a quest may be taken, how a row's rewards and dates are read, and whether the player's
 * present state fulfils a condition. The tests share one small set of settings, whose quest ids
 * are the ones named in the cases. Tests that need quest history put it into the manager first,
 * then ask for the verdict.
 */
using GameCore.CoinsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using ResultType = GameCore.QuestsGameCore.M2C_GetQuestReward.ResultType;

namespace GameCore.Tests.Quests;

public class QuestRulesTests
{
    private static readonly DateTime Now = new(2026, 1, 5, 12, 0, 0);

    /// <summary>
    /// Quest 7 links several cases: it belongs to quest group 4, is a prerequisite of 10 and 11,
    /// and is accepted from npc 70, who stands in village 1.
    /// </summary>
    private readonly GameSettingContext settings = TestGameData.Load(
        ("sysval.xml", TestGameData.Least["sysval.xml"] + "<sysval id='11' sp_val='5'/>"),
        ("hero.xml", "<hero id='3' rare='2'/>".Replace("rare='2'", "rare='SSR'")),
        ("village.xml", "<village id='1'><npc_var npc_id='70'/></village>"),
        ("quest.xml",
            "<quest id='1' classification='每日任務'/><quest id='7' quest_group='4' accept_npc='70'/><quest id='8'/>" +
            "<quest id='10' pre_quest='7 8'/><quest id='11' pre_quest='7 8' prequest_condition='全部完成'/>" +
            "<quest id='12' pre_quest=''/><quest id='13' pre_quest='' prequest_condition='全部完成'/>" +
            "<quest id='14' pre_level='5' pre_stage='2' pre_hero='3'/>" +
            "<quest id='20' open='是' start_time='2026-01-05' end_time='2026-01-06' get_item='1001#5/1002#x/1003#2/9'/>"));

    private readonly QuestManagerBase quests;

    /// <summary>
    /// The manager needs the loaded settings, so it is made here and not in an initialiser. xUnit
    /// builds a new instance for each case, so no quest state carries over.
    /// </summary>
    public QuestRulesTests() => quests = new QuestManagerBase(settings);

    /// <summary>
    /// With sysval 11 set to 5, a daily quest runs out at the first 05:00 after its update, which
    /// for one updated at 01:00 is the same day. Quest 8 is not a daily one and quest 99 has no
    /// row, so neither runs out, however old.
    /// </summary>
    [Theory]
    [InlineData(1, "2026-01-05 23:59", "2026-01-06 04:59", false)]
    [InlineData(1, "2026-01-05 23:59", "2026-01-06 05:00", true)]
    [InlineData(1, "2026-01-05 01:00", "2026-01-05 04:59", false)]
    [InlineData(1, "2026-01-05 01:00", "2026-01-05 05:00", true)]
    [InlineData(8, "2020-01-01", "2026-01-06", false)]
    [InlineData(99, "2020-01-01", "2026-01-06", false)]
    public void DailyQuestsRunOut(uint id, string started, string now, bool expected) =>
        Assert.Equal(expected, new QuestData { QuestXid = id, UpdateTime = DateTime.Parse(started) }.NeedRefresh(settings, DateTime.Parse(now)));

    /// <summary>
    /// Without a condition one finished prerequisite is enough; with 全部完成 all must be finished. An
    /// empty list therefore fails the first kind, as there is none to find, and passes the second,
    /// as none is missing.
    /// </summary>
    [Theory]
    [InlineData(10, true)]
    [InlineData(11, false)]
    [InlineData(12, false)]
    [InlineData(13, true)]
    public void QuestsWaitForOthers(uint id, bool expected)
    {
        // Quest 7 is only at COMPLETE, which does not count as FINISH, so just one of the two
        // prerequisites is met. The null entry is ignored.
        quests.UpdateQuest([Finished(8), null, new QuestData { QuestXid = 7, Step = QuestData.Status.COMPLETE }]);
        Assert.Equal(expected, quests.CheckPreCondition(settings.Quests.Find(id), 1, [], [], Now));
    }

    /// <summary>
    /// The first case meets all three demands of quest 14 exactly, and each of the others breaks
    /// one of them.
    /// </summary>
    [Theory]
    [InlineData(5, 2, 3, true)]
    [InlineData(4, 2, 3, false)]
    [InlineData(5, 3, 3, false)]
    [InlineData(5, 2, 4, false)]
    public void QuestsWaitForLevelStageAndHero(int level, uint stage, uint hero, bool expected) =>
        Assert.Equal(expected, quests.CheckPreCondition(
            settings.Quests.Find(14), level, [new StageData { StageId = stage, Rate = 1 }], [new HeroData { SettingId = hero }], Now));

    [Fact]
    public void ARowReadsItsRewardsAndDates()
    {
        var quest = settings.Quests.Find(20)!;
        // 1002#x has no readable count and 9 has none at all, so both are dropped while the rest
        // keep their order.
        Assert.Equal([new QuestGetItem(1001, 5), new QuestGetItem(1003, 2)], quest.QuestGetItems);
        // The start counts from its first moment, and the end is already outside.
        Assert.Equal([false, true, false], new[] { "2026-01-04 23:59", "2026-01-05", "2026-01-06" }.Select(now => quest.IsOpen(DateTime.Parse(now))));
    }

    /// <summary>
    /// Stage rates 0, 1, 2 and 4 give four stars, not their sum of seven, and three first clears,
    /// since rate 0 is not a clear. Item stacks add up, 2 + 3 = 5, and item target 0 is a data
    /// error. Rarity must match exactly: an SSR hero does not count as SR. Village 1 is done
    /// because its npc's quest 7 is finished.
    /// </summary>
    [Theory]
    [InlineData(QuestType.TotalRateStar, 0, 4, ResultType.Success)]
    [InlineData(QuestType.TotalRateStar, 0, 5, ResultType.NotComplete)]
    [InlineData(QuestType.TotalFirstClear, 0, 3, ResultType.Success)]
    [InlineData(QuestType.ClearOrderStage, 1, 0, ResultType.NotComplete)]
    [InlineData(QuestType.ClearOrderStage, 2, 0, ResultType.Success)]
    [InlineData(QuestType.ClearStageMulitHistory, 3, 7, ResultType.Success)]
    [InlineData(QuestType.RarityHeroQuantity, (uint)HeroRare.SSR, 1, ResultType.Success)]
    [InlineData(QuestType.RarityHeroQuantity, (uint)HeroRare.SR, 1, ResultType.NotComplete)]
    [InlineData(QuestType.TotalHeroFiveStar, 0, 2, ResultType.NotComplete)]
    [InlineData(QuestType.HaveItemQuantity, 6, 5, ResultType.Success)]
    [InlineData(QuestType.HaveItemQuantity, 0, 5, ResultType.DataError)]
    [InlineData(QuestType.HaveMoney, 0, 101, ResultType.NotComplete)]
    [InlineData(QuestType.PlayerRank, 0, 9, ResultType.Success)]
    [InlineData(QuestType.FinishTownQuest, 1, 0, ResultType.Success)]
    [InlineData(QuestType.FinishTownQuest, 2, 0, ResultType.NotComplete)]
    [InlineData(QuestType.TotalFinishHeroQuest, 4, 1, ResultType.Success)]
    [InlineData(QuestType.DefeatEnemy, 0, 0, ResultType.NoQuestData)]
    public void ThePlayersStateDecides(QuestType type, uint target, int num, ResultType expected)
    {
        quests.UpdateQuest(Finished(7));
        // The last argument is the answer for a type that this state cannot decide, as the
        // DefeatEnemy case shows.
        Assert.Equal(expected, quests.CheckNoRecordQuestComplete(
            new QuestCondition(type, target, 0, num), 9, false, new CoinData { Money = 100 },
            [new HeroData { SettingId = 3, Star = 5 }, new HeroData { SettingId = 4 }],
            [Stage(1, 0), Stage(2, 1), Stage(3, 2), Stage(4, 4)],
            [new ItemData { SettingId = 6, Count = 2 }, new ItemData { SettingId = 6, Count = 3 }],
            ResultType.NoQuestData));
    }

    private static StageData Stage(uint id, byte rate) => new() { StageId = id, Rate = rate, ClearCnt = 7 };

    /// <summary>
    /// Takes the real clock, not the fixed Now, so a test should not rest on this time.
    /// </summary>
    private static QuestData Finished(uint id) => new() { QuestXid = id, Step = QuestData.Status.FINISH, UpdateTime = DateTime.Now };
}
