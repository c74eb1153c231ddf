using System.Collections;
using Vyr.Engine;
using Vyr.Quests;

namespace Vyr.Hub;

public sealed partial class MainScreen
{
    private Routine? _questTip;

    /// <summary>Shows the news of the player's quests one after the other.</summary>
    private void ShowQuestTips()
    {
        if (_questTip is { IsRunning: true } || !TipManager.NeedShowTip || Character.NeedTutorial)
            return;
        _questTip = StartRoutine(ShowQuestTip());
        TopStatusBar.Instance?.UpdateQuestConform();
    }

    private IEnumerator ShowQuestTip()
    {
        if (Settings.Quests.Find(TipManager.ShowQuests.Dequeue()) is { } quest)
            yield return QuestTipObj.CreateQuestTip(quest);
    }
}
