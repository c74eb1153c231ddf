using Assets.Modules.Characters;
using GameCore.QuestsGameCore;

namespace Assets.Modules.Quests;

// What the screens ask about quests.
public partial class QuestManager
{
    private const int FullStar = 5;

    /// <summary>Whether the quest is offered to the player now.</summary>
    public bool CheckQuestData(Character character, QuestSetting questData) =>
        questData.IsOpen(serverTime.ServerTime) && MeetsPreConditions(character, questData);

    /// <summary>How far the player's state has come; 0 for quests that the server counts, and for an hour, which is no number of things.</summary>
    public int GetNowNum(Character character, QuestType Type, QuestSetting targetQuest) =>
        Type == QuestType.TimeToTarget ? 0 : GetLiveNum(character, Type, targetQuest) ?? 0;

    /// <summary>How far the player's state has come; nothing for quests that the server counts.</summary>
    public int? GetLiveNum(Character character, QuestType Type, QuestSetting targetQuest)
    {
        var target = targetQuest.QuestCondition.Target1;
        // Some are done all at once, whatever number they name.
        var all = Math.Max(targetQuest.QuestCondition.Num, 1);
        return Type switch
        {
            QuestType.ClearOrderStage => maps.StageIsPass(target) ? 1 : 0,
            QuestType.PlayerRank => character.Level,
            QuestType.HaveMoney => coins.Money,
            QuestType.TotalHeroFiveStar => heros.GetAll().Count(hero => hero.Star == FullStar),
            QuestType.FinishDailyQuest or QuestType.TotalFinishHeroQuest => GetFinishQuests(target).Count(),
            QuestType.FinishHeroQuest => IsRewarded(target) ? all : 0,
            QuestType.FinishTownQuest => TownQuestsAreFinished(target) ? all : 0,
            QuestType.TotalRateStar => GetTotalStars(maps.GetAll()),
            QuestType.TotalFirstClear => maps.GetAll().Count(stage => stage.Rate != 0),
            QuestType.RarityHeroQuantity => CountRarity(heros.GetAll(), target),
            QuestType.HaveHeroQuantity => heros.GetAll().Count(),
            QuestType.TimeToTarget => serverTime.ServerTime.Hour,
            QuestType.GetTargetChara => heros.GetAll().Any(hero => hero.SettingId == target) ? 1 : 0,
            QuestType.IsJoinGuild => character.GID.HasValue ? 1 : 0,
            QuestType.ClearStageMulitHistory => (int)(maps.GetStage(target)?.ClearCnt ?? 0),
            _ => null,
        };
    }

    /// <summary>How many story quests wait for their reward to be claimed.</summary>
    public int GetQuestConformCount() => GetAll(quest =>
        quest.Step == QuestData.Status.COMPLETE
        && quest.GetSetting(Settings)?.QuestPlace is QuestPlace.BranchLine or QuestPlace.Character).Count();

    /// <summary>Whether the player has come far enough for the quest.</summary>
    public bool MeetsPreConditions(Character character, QuestSetting? quest) =>
        CheckPreCondition(quest, character.Level, maps.GetAll(), heros.GetAll(), serverTime.ServerTime);
}
