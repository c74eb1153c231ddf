/*
 * Signs in a new player, opens the quest window on its achievements tab and claims one reward. The
 * test then compares the finished quests and the coin manager's points with what they were before
 * the click.
 */
using Assets.Modules.Coins;
using Assets.Modules.Quests;
using Client.Tests.SignIn;
using GameCore.QuestsGameCore;
using Vyr.Engine;
using Vyr.Ui;
using Vyr.Ui.Tabs;
using Vyr.World;

namespace Client.Tests.World;

/// <summary>A new player claims an achievement from the practice server.</summary>
public sealed class QuestFlowTests : SignInTest
{
    private const int Achievements = 3;

    [Fact]
    public void AnAchievementPaysOnce()
    {
        Assert.True(LogIn("ann"));
        Layouts.LoadScene("Scenes/VyrMain");
        StepUntil(() => TopStatusBar.Instance != null);
        QuestWnd.Open();
        Step(2);
        var window = Scenes.FindComponent<QuestWnd>()!.Object;
        window.GetBelow<TabBox>()!.ClickTab(Achievements);
        Step(2);
        // Both figures are read before the click, and only the change is checked, so what the
        // player starts with doesn't matter.
        var before = Get<CoinManager>().TotalHavePoint;
        var finished = Finished;

        window.Find("OtherQuestScroller")!.Find("ClaimButton")!.Get<Button>()!.Click();
        StepUntil(() => Scenes.FindComponent<AlertRewardList>() != null);

        Assert.Equal(finished + 1, Finished);
        Assert.True(Get<CoinManager>().TotalHavePoint > before);
    }

    /// <summary>
    /// Counts anew at each read, which is why the test keeps the earlier count in a local.
    /// </summary>
    private static int Finished => Get<QuestManager>().GetAll(quest => quest.Step == QuestData.Status.FINISH).Count();
}
