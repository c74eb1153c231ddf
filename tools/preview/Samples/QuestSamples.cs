/*
 * Loads quests and quest groups in chosen states and opens the windows that show them. The quest
 * window is reached through its button on the status bar, and its subclass goes on to a tab
 * through Show. The samples for groups load their data before they open a window. Quest and group
 * ids are fixed here, so the content must have them.
 */
using Assets.Modules.MultiQuestGroups;
using Assets.Modules.Quests;
using GameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.QuestsGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Quests;
using Vyr.Ui;
using Vyr.Ui.Tabs;

namespace Vyr.Tools.Preview;

internal class QuestWndSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        var settings = GData.Instance.GetRequiredService<GameSettingContext>();
        // The status goes round the values 0, 1 and 2 by index. Quests with status 0 get 1 as
        // their last value and the others get their full FinishNum, so a quest that needs 5 has 1
        // at index 0 but 5 at index 1.
        GData.Instance.GetRequiredService<QuestManager>().LoadData(
        [
            .. settings.Quests.Where(quest => quest.QuestPlace is QuestPlace.Daily or QuestPlace.BranchLine).Select((quest, index) =>
                new QuestData(Guid.Empty, quest.Id, (QuestData.Status)(index % 3), SamplePlayer.Now.AddHours(-2), index % 3 == 0 ? 1 : quest.FinishNum)),
        ]);
        TopStatusBar.Instance!.Object.Find("ToQuestBtn")!.Get<Button>()!.Click();
        // The click does not return the window, so it is searched for in the scene. It must exist
        // by the time the click returns.
        Show(Scenes.FindComponent<QuestWnd>()!);
    }

    protected virtual void Show(QuestWnd window)
    {
    }
}

internal sealed class AchievementsSample : QuestWndSample
{
    protected override void Show(QuestWnd window)
    {
        // Lets one frame pass between the opening of the window and the click on its tab.
        Loop.Step();
        window.Object.GetBelow<TabBox>()!.ClickTab(3);
    }
}

internal sealed class QuestWaySample : VyrMainSample
{
    protected override void Go(MainScreen screen) =>
        QuestWayWnd.Open(GData.Instance.GetRequiredService<GameSettingContext>().Quests.Find(1002)!);
}

internal sealed class FirstDaysSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        GData.Instance.GetRequiredService<MultiQuestGroupManager>().LoadData([new MultiQuestGroupData { SettingId = 1, GetAwardIndex = 1 }]);
        // The order matters, since the status below goes by index: the first five are FINISH and
        // only the last, 5022, is COMPLETE.
        uint[] quests = [5001, 5002, 5011, 5012, 5021, 5022];
        GData.Instance.GetRequiredService<QuestManager>().LoadData(
            quests.Select((quest, index) => new QuestData(Guid.Empty, quest, index < 5 ? QuestData.Status.FINISH : QuestData.Status.COMPLETE, SamplePlayer.Now, 0)));
        SelectMultiQuestGroupWnd.ShowWndForCreateRole();
    }
}

internal sealed class TwoEventsSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        // Both groups are loaded before GetShowing is called, so that it can take them into
        // account.
        GData.Instance.GetRequiredService<MultiQuestGroupManager>().LoadData([new MultiQuestGroupData { SettingId = 1 }, new MultiQuestGroupData { SettingId = 3 }]);
        ShowMultiQuestGroupWnd.ShowWnd(SelectMultiQuestGroupWnd.GetShowing());
    }
}

internal sealed class ChooseEventSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => SelectMultiQuestGroupWnd.ShowWnd();
}
