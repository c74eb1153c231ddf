/*
 * Finds the challenges of the stage and those of the player's quests that it can advance.
 * CheckChallenge reads BattleEventExList and SetStageInfo filters all quests through IsRelated, so
 * both need the stage stored first. ShowQuests then draws the filtered list when the quest page is
 * chosen.
 */
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.Quests;
using GameCore;
using GameCore.QuestsGameCore;
using MapSpace;
using Vyr.Engine;
using Vyr.Quests;
using Vyr.World;

namespace BattleSpace;

// The stage's own challenges, and the player's tasks that it brings forward.
public sealed partial class BattleSettingWnd
{
    [Wired] private Button m_ChallengeBtn = null!;
    [Wired] private Text m_ChallengeFinish = null!;
    [Wired] private SceneObject m_ChallengeMark = null!;
    [Wired] private SceneObject QuestArea = null!;
    [Wired] private ListView OtherQuestScroller = null!;
    [Wired] private SceneObject NoQuestTip = null!;

    private List<BattleEventEx> ChallengeBattleEventExList = [];

    public void CheckChallenge()
    {
        ChallengeBattleEventExList = BattleEventExList.FindAll(happening => Settings.Quests.Find(happening.data!.CompleteQuest) is { Open: Solution.YES });
        // Several events may share a quest and then count once, finished as soon as one has
        // isGetItem. Events for quests 5, 5 and 8, with one of the 5s done, read "1/2".
        var quests = ChallengeBattleEventExList.GroupBy(challenge => challenge.data!.CompleteQuest).ToList();
        var finished = quests.Count(quest => quest.Any(challenge => challenge.isGetItem));
        m_ChallengeFinish.Content = $"{finished}/{quests.Count}";
        // Without challenges 0 equals 0, so the mark is off, and the button is hidden below.
        m_ChallengeMark.Active = finished != quests.Count;
        m_ChallengeBtn.Object.Active = quests.Count > 0;
    }

    public void OpenChallenge() => ChallengeWnd.Open(ChallengeBattleEventExList);

    public bool CheckQuestCondition(QuestSetting quest) => stageSetting.Serves(quest.QuestCondition, Settings);

    private bool IsRelated(QuestSetting quest)
    {
        var quests = Service<QuestManager>();
        // Daily, achievement and character quests pass by their kind alone; a branch quest must
        // also have data in the QuestManager.
        var isHeld = quest.QuestPlace is QuestPlace.Daily or QuestPlace.Achievement or QuestPlace.Character
            || (quest.QuestPlace == QuestPlace.BranchLine && quests.GetQuestData(quest.Id) != null);
        return isHeld && CheckQuestCondition(quest) && quests.CheckQuestData(Service<Character>(), quest);
    }

    private void ShowQuests()
    {
        NoQuestTip.Active = QuestSettings.Count == 0;
        OtherQuestScroller.Show<RelatedQuestObj>(QuestSettings.Count, (cell, index) => cell.SetRelatedQuestObj(QuestSettings, index));
    }
}
