using GameCore.QuestsGameCore;

namespace Assets.Modules.Quests;

/// <summary>The player's quests.</summary>
[AutoInject]
public class QuestManager
{
    public virtual void UpdateQuest(IEnumerable<QuestData?>? quests)
    {
    }
}
