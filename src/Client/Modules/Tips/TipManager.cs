using Assets.Modules.Characters;
using Assets.Modules.Quests;
using GameCore;
using GameCore.QuestsGameCore;
using Vyr.Quests;

namespace Assets.Modules.Tips;

/// <summary>Quests whose news the main screen and the village still have to show, one after the other.</summary>
[AutoInject]
public class TipManager(QuestManager quests, Character character, GameSettingContext settings)
{
    public Queue<uint> ShowQuests { get; } = [];

    /// <summary>Something more important is on screen.</summary>
    public bool DelayShow { get; set; }

    /// <summary>The tip on screen; whoever shows it sets and clears this.</summary>
    public object? QuestTipObj { get; set; }

    public bool NeedShowTip => QuestTipObj == null && ShowQuests.Count > 0 && !DelayShow;

    public void AddQuest(QuestData quest, bool needDelayShow)
    {
        if (quest.Step == QuestData.Status.FINISH || quest.GetSetting(settings) is not { } setting || ShowQuests.Contains(setting.Id))
            return;
        // There are many achievements: they are news only when they are reached.
        if (quest.Step == QuestData.Status.COMPLETE || setting.QuestPlace != QuestPlace.Achievement
            || quests.GetNowNum(character, setting.QuestType, setting) >= setting.FinishNum)
            ShowQuests.Enqueue(setting.Id);
    }

    /// <summary>Another login, perhaps of another player.</summary>
    public void Clear()
    {
        ShowQuests.Clear();
        DelayShow = false;
    }
}
