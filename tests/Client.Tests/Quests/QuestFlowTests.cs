using Assets.Modules.Coins;
using Assets.Modules.Quests;
using Client.Tests.SignIn;
using GameCore.QuestsGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Quests;
using Vyr.Ui;
using Vyr.Ui.Tabs;

namespace Client.Tests.Quests;

/// <summary>What a new player can claim from the practice server at once.</summary>
public sealed class QuestFlowTests : FlowTest
{
    private const int Achievements = 3;

    [Fact]
    public void AnAchievementPaysOnce()
    {
        ComeIn();
        QuestWnd.Open();
        Step(2);
        var window = Scenes.FindComponent<QuestWnd>()!.Object;
        window.GetBelow<TabBox>()!.ClickTab(Achievements);
        Step(2);
        var before = Get<CoinManager>().TotalHavePoint;
        var finished = Finished;

        window.Find("OtherQuestScroller")!.Find("ClaimButton")!.Get<Button>()!.Click();
        Player.WaitFor(() => Scenes.FindComponent<AlertRewardList>() != null);

        Assert.Equal(finished + 1, Finished);
        Assert.True(Get<CoinManager>().TotalHavePoint > before);
    }

    [Fact]
    public void QuestsOfTheFirstDaysArePoints()
    {
        ComeIn();
        TopStatusBar.Instance!.Object.Find("MultiQuestGroupForCreateRoleBtn")!.Get<Button>()!.Click();
        Step(2);
        var window = Scenes.FindComponent<ShowMultiQuestGroupWnd>()!.Object;
        Assert.False(window.Find("GetAwardBtn")!.Get<Button>()!.IsInteractable);

        window.Find("ClaimButton")!.Get<Button>()!.Click();
        Player.WaitFor(() => Scenes.FindComponent<AlertRewardList>() != null);

        Assert.Equal("1", window.Find("TotalScoreText")!.Get<Text>()!.Content);
    }

    [Fact]
    public void WhoChoosesASideTakesPartInTheFestival()
    {
        ComeIn();
        TopStatusBar.Instance!.Object.Find("MultiQuestGroupBtn")!.Get<Button>()!.Click();
        Step(2);
        Scenes.FindComponent<SelectMultiQuestGroupWnd>()!.Object.Find("SelectBtn2")!.Get<Button>()!.Click();
        Scenes.FindComponent<AlertYesNo>()!.Object.Find("OKClickBtn")!.Get<Button>()!.Click();
        Player.WaitFor(() => Scenes.FindComponent<ShowMultiQuestGroupWnd>() != null);
        Assert.Null(Scenes.FindComponent<SelectMultiQuestGroupWnd>());
    }

    private void ComeIn()
    {
        Assert.True(LogIn("ann"));
        Layouts.LoadScene("Scenes/VyrMain");
        Player.WaitFor(() => TopStatusBar.Instance != null);
        Step(2);
    }

    private static int Finished => Get<QuestManager>().GetAll(quest => quest.Step == QuestData.Status.FINISH).Count();
}
