using GameCore.QuestsGameCore;

namespace Vyr.Quests;

/// <summary>A window that lists quests, as its cells see it.</summary>
public interface IQuestList
{
    void Claim(QuestSetting quest);

    /// <summary>Leads to where the quest is done.</summary>
    void GotoQuestPlace(QuestSetting quest);
}
