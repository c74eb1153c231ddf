/*
 * Fills one cell with a quest's text and its progress as QuestJudge works it out.
 * SetRelatedQuestObj empties the cell before filling it, so a cell used again shows nothing of its
 * former quest.
 */
using GameCore.QuestsGameCore;
using Vyr.Engine;

namespace Vyr.Quests;

/// <summary>A quest that the running battle can help with: only to be read.</summary>
public sealed class RelatedQuestObj : GameComponent
{
    [Wired] private QuestLabel Label = null!;
    [Wired] private SceneObject Clear = null!;
    [Wired] private Text QuestTitle = null!;
    [Wired] private Text QuestContent = null!;
    [Wired] private Slider ScheduleBar = null!;
    [Wired] private Text ScheduleVal = null!;

    private readonly QuestJudge _judge = Service<QuestJudge>();

    public void SetRelatedQuestObj(IReadOnlyList<QuestSetting> quests, int index)
    {
        Empty();
        // An index outside the list gives null, and the cell stays empty.
        SetData(quests.ElementAtOrDefault(index));
    }

    /// <summary>
    /// Null changes nothing here, so a caller that wants a blank cell must call Empty first.
    /// </summary>
    public void SetData(QuestSetting? quest)
    {
        if (quest == null)
            return;
        var progress = _judge.GetProgress(quest);
        // Empty switches the label off, so it is switched on again for a quest.
        Label.Object.Active = true;
        Label.Show(quest.QuestPlace);
        Clear.Active = _judge.IsClaimed(quest);
        QuestTitle.Content = quest.Name;
        QuestContent.Content = quest.QuestConditionStr;
        ScheduleBar.Value = progress.Share;
        ScheduleVal.Content = progress.ToString();
    }

    public void Empty()
    {
        Label.Object.Active = Clear.Active = false;
        QuestTitle.Content = QuestContent.Content = ScheduleVal.Content = "";
        ScheduleBar.Value = 0;
    }
}
