using Assets.Modules.Quests;
using GameCore;
using GameCore.QuestsGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Ui;
using Vyr.Ui.Tabs;
using Vyr.World;

namespace Vyr.Tools.Preview;

internal class QuestWndSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        var settings = GData.Instance.GetRequiredService<GameSettingContext>();
        GData.Instance.GetRequiredService<QuestManager>().LoadData(
        [
            .. settings.Quests.Where(quest => quest.QuestPlace is QuestPlace.Daily or QuestPlace.BranchLine).Select((quest, index) =>
                new QuestData(Guid.Empty, quest.Id, (QuestData.Status)(index % 3), SamplePlayer.Now.AddHours(-2), index % 3 == 0 ? 1 : quest.FinishNum)),
        ]);
        TopStatusBar.Instance!.Object.Find("ToQuestBtn")!.Get<Button>()!.Click();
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
        Loop.Step();
        window.Object.GetBelow<TabBox>()!.ClickTab(3);
    }
}

internal sealed class QuestWaySample : VyrMainSample
{
    protected override void Go(MainScreen screen) =>
        QuestWayWnd.Open(GData.Instance.GetRequiredService<GameSettingContext>().Quests.Find(1002)!, then => then());
}
