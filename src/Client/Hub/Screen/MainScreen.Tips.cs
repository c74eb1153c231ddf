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
        if (_questTip is { IsRunning: true } || !TipManager.NeedShowTip)
            return;
        // Whoever is being taught has enough to read; what was reached meanwhile is marked on the quests' button.
        if (Character.NeedTutorial)
            TipManager.ShowQuests.Clear();
        else
            _questTip = StartRoutine(ShowQuestTip());
        TopStatusBar.Instance?.UpdateQuestConform();
    }

    private IEnumerator ShowQuestTip()
    {
        if (Settings.Quests.Find(TipManager.ShowQuests.Dequeue()) is { } quest)
            yield return QuestTipObj.CreateQuestTip(quest);
    }
}
