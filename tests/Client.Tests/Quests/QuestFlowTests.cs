/*
 * Plays a signed-in player against the practice server and checks what quests, mails and events
 * pay. Tests that need a past first hand ComeBackWith an edit of the stored record, such as an
 * older creation time or a quest already reached, and then press buttons, await windows and read
 * texts. What a claim brought is judged by the windows and by the managers behind Get. Amounts are
 * read before the press and compared only after a window has shown that the answer came.
 */
using Assets.Modules.Coins;
using Assets.Modules.Items;
using Assets.Modules.Quests;
using GameCore.MailsGameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.QuestsGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Quests;
using Vyr.Social;
using Vyr.Ui;
using Vyr.Ui.Tabs;

namespace Client.Tests.Quests;

/// <summary>What a new player can claim from the practice server at once.</summary>
public sealed class QuestFlowTests : SignedInScreenTest
{
    private const int Achievements = 3;
    private const uint Iron = 201;

    [Fact]
    public void AnAchievementPaysOnce()
    {
        Player.Press<TopStatusBar>("ToQuestBtn");
        var window = Player.Await<QuestWnd>().Object;
        Player.PressTab(window, Achievements);
        Step(2);
        // Both figures are taken before the press and compared as differences, so the test doesn't
        // depend on what the player starts with.
        var before = Get<CoinManager>().TotalHavePoint;
        var finished = Finished;

        // The second press must have no effect: a rise of two in the finished quests would mean
        // that another claim went through.
        Player.PressTwice(Spot.In(window, "OtherQuestScroller/ClaimButton"));
        Player.Await<AlertRewardList>();

        Assert.Equal(finished + 1, Finished);
        Assert.True(Get<CoinManager>().TotalHavePoint > before);
    }

    /// <summary>"Set Out" and "Home Ground" were finished yesterday.</summary>
    [Fact]
    public void WhatYesterdayHadEarnedIsClaimedInTheMailBox()
    {
        ComeBackWith(record =>
        {
            // The level-up window awaited at the end needs a player who still has a level to gain
            // from this reward.
            record.Character.Level = 1;
            // COMPLETE is reached but not yet claimed, whereas FINISH is claimed. Moving the stamp
            // back two days puts both quests into a day that has ended.
            foreach (var quest in record.Quests.Where(quest => quest.QuestXid is 2101 or 2103))
                (quest.Step, quest.UpdateTime) = (QuestData.Status.COMPLETE, quest.UpdateTime.AddDays(-2));
        });
        var before = Get<ItemManager>().GetItemCount(Iron);
        Player.Press<TopStatusBar>("MailBtn");
        // The mail is found by its whole text, so one mail has to name both quests, in this order.
        Player.PressTwice(Spot.In(Player.Await<MailObj>(mail => Player.Read(mail, "GiftList") == "You had finished: Set Out, Home Ground."), "GetGiftButton"));
        Player.Press<AlertRewardList>("OKClickBtn");

        Player.Await<PlayerLvUpWnd>();
        // The difference is exact, so a mail paid twice by the double press would show as 10
        // instead of 5.
        Assert.Equal(before + 5, Get<ItemManager>().GetItemCount(Iron));
    }

    [Fact]
    public void QuestsOfTheFirstDaysArePoints()
    {
        Player.WaitFor(() => Player.Sees<TopStatusBar>("FirstDaysAlert"));
        Player.Press<TopStatusBar>("MultiQuestGroupForCreateRoleBtn");
        var window = Player.Await<ShowMultiQuestGroupWnd>().Object;
        // No quest has been claimed yet, so the award for the total score must still be locked.
        Assert.False(window.Find("GetAwardBtn")!.Get<Button>()!.IsInteractable);

        Player.PressTwice(Spot.In(window, "ClaimButton"));
        Player.Await<AlertRewardList>();
        // Gives a refusal of the second press time to appear; without the pause its absence would
        // prove nothing.
        Player.Pass(1);

        Assert.False(Player.Sees<AlertMessage>());
        Assert.Equal("1", window.Find("TotalScoreText")!.Get<Text>()!.Content);
    }

    /// <summary>
    /// "Reach level 10" has been met by a player who was away since the first day. Its quests count for 15 days, what they have
    /// earned waits for another week, and then the event is gone.
    /// </summary>
    [Theory]
    [InlineData(14, "Ends in ", true)]
    [InlineData(15, "Over. Claim within ", false)]
    [InlineData(21, "Over. Claim within ", false)]
    [InlineData(22, null, false)]
    public void TheFirstDaysOfferWhatTheServerPays(int age, string? timeLeft, bool isPaid)
    {
        // The days add up as 15 + 7 = 22: at 14 the quest still pays, from 15 to 21 it is over but
        // the door stays, and at 22 the door is gone.
        const int Day3 = 3;
        ComeBackWith(record =>
        {
            (record.Character.CreateTime, record.Character.Level) = (record.Character.CreateTime.AddDays(-age), 10);
            // Without any record, only the level of 10 set above can show that the quest has been
            // met.
            record.Quests = [];
        });
        // A null text stands for an event that is gone: the button itself must be missing, and
        // there is no window left to look into.
        Assert.Equal(timeLeft != null, Player.Sees<TopStatusBar>("MultiQuestGroupForCreateRoleBtn"));
        if (timeLeft == null)
            return;
        Player.Press<TopStatusBar>("MultiQuestGroupForCreateRoleBtn");
        var window = Player.Await<ShowMultiQuestGroupWnd>().Object;
        Player.PressTab(window.Find("DayTabs")!, Day3);
        Step(2);
        Assert.StartsWith(timeLeft, Player.Read<ShowMultiQuestGroupWnd>("LastTimeText"));
        var quest = Player.Await<QuestObj>(cell => cell.Object.Find("QuestTitle")!.Get<Text>()!.Content == "Ten Steps Up");
        if (isPaid)
        {
            Player.Press(quest, "ClaimButton");
            Player.Await<AlertRewardList>();
            return;
        }

        // Once the quests have stopped counting, the claim button is hidden and the other button
        // stays as a dead label.
        Assert.False(quest.Object.Find("ClaimButton")!.Active);
        var over = quest.Object.Find("GoButton")!.Get<Button>()!;
        Assert.Equal(("Over", false), (over.Caption, over.IsInteractable));
    }

    /// <summary>The festival has a door of its own, behind which the events of the player are tabs.</summary>
    [Fact]
    public void WhenTheFirstDaysAreGoneNothingOfThemIsLeft()
    {
        const uint Festival = 2;
        const uint FirstQuest = 5001;
        ComeBackWith(record =>
        {
            record.Character.CreateTime = record.Character.CreateTime.AddDays(-22);
            // The quest is ready to be claimed, so a refusal can only come from the age of the
            // character.
            record.Quests.Single(quest => quest.QuestXid == FirstQuest).Step = QuestData.Status.COMPLETE;
            // With this record the button leads straight to the festival's window; a player
            // without one gets the choice of sides first.
            record.MultiQuestGroups = [.. record.MultiQuestGroups, new() { CharacterId = record.Character.Id, SettingId = Festival }];
        });
        Player.Press<TopStatusBar>("MultiQuestGroupBtn");
        Assert.Equal(Settings.MultiQuestGroups.Find(Festival)!.XmlName, Player.Read<ShowMultiQuestGroupWnd>("GroupName"));
        // With the first days gone, the festival is the one event left, and tabs to switch between
        // events must not show.
        Assert.False(Player.Sees<ShowMultiQuestGroupWnd>("GroupTabs"));

        M2C_GetQuestReward.ResultType? result = null;
        // The handler is added before the request goes out, and the result stays null until the
        // reply is there, which is what the wait below looks for.
        Get<QuestManager>().recvGetQuestReward.Add(reply => result = reply.Result);
        Get<QuestManager>().SendGetQuestReward(FirstQuest);
        Player.WaitFor(() => result != null);
        Assert.Equal(M2C_GetQuestReward.ResultType.NotOpen, result);
    }

    [Fact]
    public void ExperienceIsAmongTheRewardsAndItsLevelIsAnnounced()
    {
        const uint Daily = 2101;
        const uint Experience = 5;
        ComeBackWith(record =>
        {
            // One point short of the experience listed for level 2, so even the smallest gain
            // lifts the player over it.
            record.Character.Exp = Settings.Exps.Find(2)!.CharExp - 1;
            record.Quests.Single(quest => quest.QuestXid == Daily).Step = QuestData.Status.COMPLETE;
        });
        Player.Press<TopStatusBar>("ToQuestBtn");
        Player.Press<QuestWnd>("DailyGetAllBtn");

        Assert.Contains(Player.Await<AlertRewardList>().Object.GetAllBelow<ItemObj>(), cell => cell.m_ItemSetting?.Id == Experience);
        // The two windows come in order: the level-up can be confirmed only after the rewards have
        // been.
        Player.Press<AlertRewardList>("OKClickBtn");
        Player.Press<PlayerLvUpWnd>("OKClickBtn");
        Player.AwaitGone<PlayerLvUpWnd>();
        // Nothing is left to claim.
        Player.Press<QuestWnd>("DailyGetAllBtn");
        Player.Pass(1);
        Assert.False(Player.Sees<AlertRewardList>());
    }

    [Fact]
    public void WhoChoosesASideTakesPartInTheFestival()
    {
        Assert.True(Player.Sees<TopStatusBar>("FestivalAlert"));
        Player.Press<TopStatusBar>("MultiQuestGroupBtn");
        Step(2);
        Player.Press<SelectMultiQuestGroupWnd>("SelectBtn2");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.Press<ShowMultiQuestGroupWnd>("CloseBtn");
        // Closing the festival must not uncover the choice again, since the side has been taken.
        Assert.Null(Scenes.FindComponent<SelectMultiQuestGroupWnd>());
        Player.WaitFor(() => Player.Sees<TopStatusBar>("MultiQuestGroupBtn") && !Player.Sees<TopStatusBar>("FestivalAlert"));

        // When the last festival is over, the first days still have a door of their own.
        foreach (var side in Settings.MultiQuestGroups.Where(side => !side.IsFromCreation()))
            side.IsOpen = false;
        Network.SendProtocol(new C2M_LoadMailList());
        Player.WaitFor(() => !Player.Sees<TopStatusBar>("MultiQuestGroupBtn"));
        Assert.True(Player.Sees<TopStatusBar>("MultiQuestGroupForCreateRoleBtn"));
    }

    /// <summary>
    /// Counted anew at each read, so a value from before a claim has to be kept in a local.
    /// </summary>
    private static int Finished => Get<QuestManager>().GetAll(quest => quest.Step == QuestData.Status.FINISH).Count();
}
