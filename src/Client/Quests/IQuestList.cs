using GameCore.QuestsGameCore;

namespace Vyr.Quests;

/// <summary>A window that lists quests, as its cells see it.</summary>
public interface IQuestList
{
    void Claim(QuestSetting quest);

    /// <summary>Closes the window, once, and does what comes next.</summary>
    void Leave(Action? next);
}
