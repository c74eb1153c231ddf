/*
 * Plays through the windows of quest groups as a player would, with the server's part acted by the
 * test. Each test first loads the managers with progress or sets the time, then opens a window,
 * which shows that state. Presses are checked by the requests in Network.Sent, and replies are
 * handed in through Network.Receive, after which messages, buttons and award marks must follow.
 */
using Assets.Modules.MultiQuestGroups;
using Assets.Modules.Quests;
using Client.Tests.Hub;
using DrawCardSpace;
using GameCore;
using GameCore.DrawCardGameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.ProtocolHandler;
using GameCore.QuestsGameCore;
using HeroSpace;
using Vyr.Engine;
using Vyr.Quests;
using Vyr.Runtime;
using Vyr.Tools.Preview;
using Vyr.Ui;

namespace Client.Tests.Quests;

public sealed class MultiQuestGroupTests : MainScreenTest
{
    [Fact]
    public void TheWayToAStageIsShownBeforeItIsOpen()
    {
        Get<MultiQuestGroupManager>().LoadData([new MultiQuestGroupData { SettingId = 1 }]);
        SelectMultiQuestGroupWnd.ShowWndForCreateRole();
        // The quest comes from settings of its own, not from the sample data, so that it can ask
        // for stage 999, which is not open. The guide answers that with a message only, while the
        // window below still shows the way.
        var quest = TestGameData.Load(("quest.xml", "<quest id='1' quest_type1='ClearOrderStage' finish_target1='999' finish_num1='1'/>")).Quests.Find(1)!;
        QuestGuide.GotoQuestPlace(quest, go => go());
        Assert.Equal(Settings.GetString(3103), Player.ReadMessage());

        Player.Await<ShowMultiQuestGroupWnd>().GotoQuestPlace(quest);
        Player.Press<QuestWayWnd>("CloseBtn");
        Assert.True(Player.Sees<ShowMultiQuestGroupWnd>());
    }

    [Fact]
    public void AnEventThatIsStillToComeShowsItsFirstDayWithoutButtons()
    {
        var festival = Settings.MultiQuestGroups.Find(2)!;
        // One day before the first day's start, no day of the event is running, so the window has
        // to fall back on the first.
        Get<ServerTimeManager>().ServerTime = festival.DateMultiQuests![0].DateStartTime.AddDays(-1);
        ShowMultiQuestGroupWnd.ShowWnd([festival]);
        var quest = Player.Await<QuestObj>();
        // The quest has been awaited, so the buttons are missing from a quest that is really on
        // show.
        Assert.False(Player.Sees(Spot.In(quest, "GoButton")) || Player.Sees(Spot.In(quest, "ClaimButton")));
    }

    [Fact]
    public void PointsEarnAnAwardThatIsClaimedOnce()
    {
        var groups = Get<MultiQuestGroupManager>();
        // GetAwardIndex counts the awards already taken: with 1 the second is next, and the reply
        // below raises it to 2.
        groups.LoadData([new MultiQuestGroupData { SettingId = 1, GetAwardIndex = 1 }]);
        uint[] finished = [5001, 5002, 5011, 5012, 5021];
        Get<QuestManager>().LoadData(finished.Select(quest => new QuestData(Guid.Empty, quest, QuestData.Status.FINISH, SamplePlayer.Now, 0)));
        SelectMultiQuestGroupWnd.ShowWndForCreateRole();
        Step(2);
        var window = Scenes.FindComponent<ShowMultiQuestGroupWnd>()!.Object;
        var claim = window.Find("GetAwardBtn")!.Get<Button>()!;
        // The second press comes before any reply, and still only one request may be sent.
        Player.PressTwice(claim);
        Assert.Equal(1u, Assert.IsType<C2M_GetMultiQuestGroupAward>(Assert.Single(Network.Sent)).MultiQuestGroupId);

        Network.Receive(new M2C_GetMultiQuestGroupAward
        {
            UpdateDatas = [new MultiQuestGroupData { SettingId = 1, GetAwardIndex = 2 }],
            ShowGets = [new MultiQuestGet { GetAwardId = 30011, GetAwardType = MultiQuestGroupAwardType.Monster, GetAwardNum = 1 }],
        });

        Assert.Equal($"{Settings.Monsters.Find(30011)!.Name} * 1", Player.ReadMessage());
        Assert.False(claim.IsInteractable);
        // The mark on the second award may take some frames. Only once it is there does the
        // missing mark on the third prove anything.
        Player.WaitFor(() => Player.Sees<ShowMultiQuestGroupWnd>("Awards2/GetObj"));
        Assert.Equal("icon", window.Find("Awards2")!.Find("GetObj")!.Get<Image>()!.Sprite!.Name);
        Assert.False(Player.Sees<ShowMultiQuestGroupWnd>("Awards3/GetObj"));
    }

    [Fact]
    public void AHeroAwardSaysWhoItIsAndIsPresentedOnTheStage()
    {
        const uint Marin = 10002;
        Get<MultiQuestGroupManager>().LoadData([new MultiQuestGroupData { SettingId = 1, GetAwardIndex = 2 }]);
        // Every quest of the group is finished, whatever their number in the sample data, so the
        // third award can be claimed.
        Get<QuestManager>().LoadData(Settings.Quests.Where(quest => quest.QuestGroupId == 5)
            .Select(quest => new QuestData(Guid.Empty, quest.Id, QuestData.Status.FINISH, SamplePlayer.Now, 0)));
        SelectMultiQuestGroupWnd.ShowWndForCreateRole();
        // The same spot serves two gestures: a short press names the hero, and holding it opens
        // the hero's details.
        var prize = Spot.In<ShowMultiQuestGroupWnd>("Awards3/ItemObj");
        Player.Press(prize);
        Assert.Equal("Marin", Player.ReadMessage());
        Player.Hold(prize, 1);
        Player.Press<HeroDetailWnd>("BackBtn");
        // The claim button lies in the window underneath, so the details must be gone before it is
        // pressed.
        Player.AwaitGone<HeroDetailWithBgWnd>();

        Player.Press<ShowMultiQuestGroupWnd>("GetAwardBtn");
        // The hero stands in both lists: as an award in ShowGets, and in ResultDatas as a drawn
        // card, which the presentation needs.
        Network.Receive(new M2C_GetMultiQuestGroupAward
        {
            ShowGets = [new MultiQuestGet { GetAwardId = Marin, GetAwardType = MultiQuestGroupAwardType.Hero, GetAwardNum = 1 }],
            ResultDatas = [new DrawCardResultData { HeroId = Marin, IsNew = true }],
        });

        // The window may not exist yet, or exist before the hero appears in it; both count as not
        // ready.
        Player.WaitFor(() => WindowHost.Find<CommonDrawCardAnimWnd>()?.HeroDebut != null);
        // Unlike the monster award above, a hero is not announced by a message as well.
        Assert.False(Player.Sees<AlertMessage>());
    }
}
