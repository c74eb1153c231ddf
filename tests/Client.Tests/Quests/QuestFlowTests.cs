using Assets.Modules.Coins;
using Assets.Modules.Quests;
using GameCore.QuestsGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Quests;
using Vyr.Ui;
using Vyr.Ui.Tabs;

namespace Client.Tests.Quests;

/// <summary>What a new player can claim from the practice server at once.</summary>
public sealed class QuestFlowTests : SignedInScreenTest
{
    private const int Achievements = 3;

    [Fact]
    public void AnAchievementPaysOnce()
    {
        Player.Press<TopStatusBar>("ToQuestBtn");
        var window = Player.Await<QuestWnd>().Object;
        Player.PressTab(window, Achievements);
        Step(2);
        var before = Get<CoinManager>().TotalHavePoint;
        var finished = Finished;

        Player.PressTwice(Spot.In(window, "OtherQuestScroller/ClaimButton"));
        Player.Await<AlertRewardList>();

        Assert.Equal(finished + 1, Finished);
        Assert.True(Get<CoinManager>().TotalHavePoint > before);
    }

    [Fact]
    public void QuestsOfTheFirstDaysArePoints()
    {
        Player.Press<TopStatusBar>("MultiQuestGroupForCreateRoleBtn");
        var window = Player.Await<ShowMultiQuestGroupWnd>().Object;
        Assert.False(window.Find("GetAwardBtn")!.Get<Button>()!.IsInteractable);

        Player.Press(window, "ClaimButton");
        Player.Await<AlertRewardList>();

        Assert.Equal("1", window.Find("TotalScoreText")!.Get<Text>()!.Content);
    }

    [Fact]
    public void WhoChoosesASideTakesPartInTheFestival()
    {
        Player.Press<TopStatusBar>("MultiQuestGroupBtn");
        Step(2);
        Player.Press<SelectMultiQuestGroupWnd>("SelectBtn2");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.Await<ShowMultiQuestGroupWnd>();
        Assert.Null(Scenes.FindComponent<SelectMultiQuestGroupWnd>());
    }

    private static int Finished => Get<QuestManager>().GetAll(quest => quest.Step == QuestData.Status.FINISH).Count();
}
