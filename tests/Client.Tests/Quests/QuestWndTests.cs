/*
 * Checks how the client judges quests and what the quest window asks for and shows, with the tests
 * themselves playing the server. They load records into QuestManager, press buttons, read the
 * requests from Network.Sent and hand the replies to Network.Receive. The order matters: the
 * window's request comes first, then its answer, which may set off a further request. Record and
 * Claimed build the records and replies, dated from SamplePlayer.Now so that a quest of today and
 * one that has run out can be told apart.
 */
using Assets.Modules.Characters;
using Assets.Modules.Maps;
using Assets.Modules.Quests;
using Client.Tests.Hub;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using ItemSpace;
using MapSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Quests;
using Vyr.Runtime;
using Vyr.Tools.Preview;
using Vyr.Ui;

namespace Client.Tests.Quests;

/// <summary>The quest window's day: three finished quests are points, the points earn more, and all is shown together.</summary>
public sealed class QuestWndTests : MainScreenTest
{
    /// <summary>
    /// The quest that holds the extra reward: the client asks for it by itself once three quests of
    /// the day are claimed.
    /// </summary>
    private const uint FirstTier = 2001;

    /// <summary>
    /// A claimed quest shows full progress even with a count of 0, but the same record from two
    /// days ago falls back to 0/3. A null step means that there is no record, so the player's own
    /// state decides, as in 5/5.
    /// </summary>
    [Theory]
    // A quest that the server counts; done without having been counted; run out; reached without the server; by the hour.
    [InlineData(2101, QuestData.Status.RECEIVE, 2, 0, "2/3", false, false)]
    [InlineData(2101, QuestData.Status.FINISH, 0, 0, "3/3", false, true)]
    [InlineData(2101, QuestData.Status.FINISH, 3, 2, "0/3", false, false)]
    [InlineData(2101, QuestData.Status.COMPLETE, 3, 0, "3/3", true, false)]
    [InlineData(3001, null, 0, 0, "5/5", true, false)]
    [InlineData(5022, null, 0, 0, "10/10", true, false)]
    [InlineData(3021, null, 0, 0, "0/30", false, false)]
    public void AQuestIsJudgedByItsRecordOrByWhatThePlayerHas(
        uint id, QuestData.Status? step, int count, int daysAgo, string progress, bool canClaim, bool isClaimed)
    {
        if (step != null)
            Get<QuestManager>().LoadData([Record(id, step.Value, count, daysAgo)]);
        var judge = Get<QuestJudge>();
        var quest = Settings.Quests.Find(id)!;
        Assert.Equal((progress, canClaim, isClaimed), (judge.GetProgress(quest).ToString(), judge.CanClaim(quest), judge.IsClaimed(quest)));
    }

    [Theory]
    [InlineData(QuestType.FinishTownQuest, 1)]
    [InlineData(QuestType.FinishHeroQuest, 2101)]
    [InlineData(QuestType.FinishDailyQuest, 2)]
    public void AQuestCanAskForOthers(QuestType type, uint asked)
    {
        // The asking quest is built from a line of XML and is not among the Settings, so it can't
        // turn up in the list of finished quests below.
        var quest = TestGameData.Load(("quest.xml", $"<quest id='1' quest_type1='{type}' finish_target1='{asked}' finish_num1='1'/>")).Quests.Find(1)!;
        // A finished quest of a kind that wasn't asked for must not count.
        AssertProgress("0/1", Settings.Quests.Find(FirstTier)!);
        // With all quests finished, more than one may match, yet the progress stops at the number
        // required.
        AssertProgress("1/1", [.. Settings.Quests]);

        void AssertProgress(string progress, params QuestSetting[] finished)
        {
            // Stamped with the current time, as a daily quest with an old stamp would count as run
            // out.
            Get<QuestManager>().LoadData(finished.Select(other => new QuestData(default, other.Id, QuestData.Status.FINISH, Get<RunClock>().LocalTime, 0)));
            Assert.Equal(progress, Get<QuestJudge>().GetProgress(quest).ToString());
        }
    }

    [Fact]
    public void TheScreensJudgeByThePlayersStateWhatTheServerDoes()
    {
        // Goes through the whole enum, so a new quest type fails here if it is documentary but has
        // no live number, or the other way round. ForBattleEvent is the one documentary type that
        // is expected to have none.
        var quest = Settings.Quests.Find(FirstTier)!;
        Assert.Equal(
            Enum.GetValues<QuestType>().Where(type => QuestSetting.IsDocumentary(type) && type != QuestType.ForBattleEvent),
            Enum.GetValues<QuestType>().Where(type => Get<QuestManager>().GetLiveNum(Get<Character>(), type, quest) != null));
    }

    [Theory]
    [InlineData("01:00", 1)]
    [InlineData("05:00", 0)]
    public void WhatTheEveningHasEarnedCountsUntilTheDayEnds(string time, int waiting)
    {
        Get<QuestManager>().LoadData([Record(2101, QuestData.Status.COMPLETE)]);
        // Only the clock moves, to the next calendar day, while the record keeps its stamp. At
        // 01:00 the quest still waits and at 05:00 it doesn't, so the quest day ends between the
        // two and not at midnight.
        Get<ServerTimeManager>().ServerTime = SamplePlayer.Now.Date.AddDays(1) + TimeSpan.Parse(time);
        Assert.Equal(waiting, QuestExtensions.GetDailyConform(Settings, Get<QuestManager>(), Get<ServerTimeManager>(), Get<Character>()));
    }

    [Fact]
    public void TheThirdQuestOfTheDayBringsItsExtraRewardAlong()
    {
        var quests = Get<QuestManager>();
        quests.LoadData(
        [
            Record(2101, QuestData.Status.FINISH), Record(2102, QuestData.Status.FINISH), Record(2103, QuestData.Status.COMPLETE),
        ]);
        Player.Press<TopStatusBar>("ToQuestBtn");
        Pass(1);
        var window = Scenes.FindComponent<QuestWnd>()!.Object;
        // Drops what opening the window may have sent, so that Assert.Single sees the claim alone.
        Network.Sent.Clear();
        Player.Press(window, "ClaimButton");
        Assert.Equal(2103u, Assert.IsType<C2M_GetQuestReward>(Assert.Single(Network.Sent)).QuestXid);

        Network.Receive(Claimed(2103, new ItemCnt(201, 5)));
        // The reply to the third claim makes the client send the next request without a press. The
        // rewards are held back until that one is answered too.
        Assert.Equal(FirstTier, Assert.IsType<C2M_GetQuestReward>(Network.Sent[^1]).QuestXid);
        Assert.Null(Scenes.FindComponent<AlertRewardList>());

        Network.Receive(Claimed(FirstTier, new ItemCnt(2, 10)));
        Pass(0.2f);
        // The stamp comes down first.
        Assert.Null(Scenes.FindComponent<AlertRewardList>());
        Pass(2);
        // Both gains share one window, in the order in which they were received. Cells without an
        // item setting give null, which OfType leaves out.
        Assert.Equal([201u, 2u], Scenes.FindComponent<AlertRewardList>()!.Object.GetAllBelow<ItemObj>().Select(cell => cell.m_ItemSetting?.Id).OfType<uint>());

        Player.Press<AlertRewardList>("OKClickBtn");
        Player.Press<TopStatusBar>("ReturnBtn");
        Pass(1);
        Assert.False(window.Alive());
        Assert.True(Bar.MapBtnArea.Active);
    }

    [Fact]
    public void WhatAllQuestsBroughtIsShownThoughTheExtraRewardIsRefused()
    {
        uint[] done = [2101, 2102, 2103];
        Get<QuestManager>().LoadData([.. done.Select(quest => Record(quest, QuestData.Status.COMPLETE))]);
        Player.Press<TopStatusBar>("ToQuestBtn");
        Player.Press<QuestWnd>("DailyGetAllBtn");
        Network.Receive(new M2C_GetAllQuestReward
        {
            Result = M2C_GetAllQuestReward.ResultType.Success,
            QuestXids = done,
            UpdateQuests = [.. done.Select(quest => Record(quest, QuestData.Status.FINISH))],
            GetItems = [new ItemCnt(201, 5)],
        });
        // Claiming all at once leads to the same follow-up, sent here as a list with a single
        // quest.
        Assert.Equal([FirstTier], Assert.IsType<C2M_GetAllQuestReward>(Network.Sent[^1]).QuestXids!);

        // The refusal carries no items, so the window awaited next can only come from the first
        // reply; if it were dropped, the player would never see those gains.
        Network.Receive(new M2C_GetAllQuestReward { Result = M2C_GetAllQuestReward.ResultType.NoCompleteQuest });

        Player.Await<AlertRewardList>();
    }

    /// <summary>A sweep counts on the server, and a guild is found in the chat.</summary>
    [Fact]
    public void TheOpenListFollowsWhatIsDoneElsewhere()
    {
        Player.Press<TopStatusBar>("ToQuestBtn");
        AssertProgress("DailyQuestScroller", "Set Out", "0/3");
        // Pushed without a request: the open list has to follow it with no press in between.
        Network.Receive(new M2C_UpdateQuest { UpdateQuests = [Record(2101, QuestData.Status.COMPLETE, 3)] });
        AssertProgress("DailyQuestScroller", "Set Out", "3/3");

        Player.PressTab(Player.Await<QuestWnd>().Object, 3);
        AssertProgress("OtherQuestScroller", "Under One Roof", "0/1");
        Get<Character>().GID = Guid.NewGuid();
        // The open list learns of the new guild through this event, so it is raised by hand after
        // the id is set.
        Get<Character>().DataChanged.Raise(Get<Character>());
        AssertProgress("OtherQuestScroller", "Under One Roof", "1/1");

        // The cell is searched by its title for each check, so a list that has rebuilt or moved
        // its cells is still read correctly.
        static void AssertProgress(string list, string quest, string progress) => Assert.Equal(progress, Player.Read(
            Player.ScrollTo<QuestObj>(Spot.In<QuestWnd>(list), cell => Player.Read(cell, "QuestTitle") == quest), "ScheduleVal"));
    }

    [Fact]
    public void WhoHasToDefeatAnyEnemiesIsLedToTheOpenPatrols()
    {
        const uint Defeat30Enemies = 3021;
        const uint Shore = 300201;
        // One stage with a rate of 1 is all the progress loaded, and the exact list below also
        // fails if a patrol that isn't open yet is offered.
        Get<MapManager>().LoadData([new StageData { StageId = 100103, Rate = 1 }]);
        QuestWayWnd.Open(Settings.Quests.Find(Defeat30Enemies)!);
        Assert.Equal([Shore], Player.All<StageObj>().Select(cell => cell.m_StageSetting!.Id));
    }

    /// <summary>
    /// A successful reply carries the quest as FINISH along with the gain, so the client's record
    /// changes together with the reward.
    /// </summary>
    private static M2C_GetQuestReward Claimed(uint quest, ItemCnt gain) => new()
    {
        QuestXid = quest,
        Result = M2C_GetQuestReward.ResultType.Success,
        UpdateQuests = [Record(quest, QuestData.Status.FINISH)],
        GetItems = [gain],
    };

    /// <summary>
    /// The defaults give a record of today without a count; daysAgo moves the stamp back, so 2
    /// makes a daily quest run out.
    /// </summary>
    private static QuestData Record(uint quest, QuestData.Status step, int count = 0, int daysAgo = 0) =>
        new(Guid.Empty, quest, step, SamplePlayer.Now.AddDays(-daysAgo), count);
}
