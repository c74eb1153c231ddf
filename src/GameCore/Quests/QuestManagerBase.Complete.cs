/*
 * Decides whether a quest's condition is met. CheckAllFinComplete sends documentary quest types to
 * CheckNoRecordQuestComplete, which judges the player's present state, and compares the stored
 * count for the others. The state check hands stage and hero conditions to the two
 * CheckQuestFinish overloads and looks up other quests through the manager's own records. Nothing
 * here changes a quest; callers pass in the characters' data and act on the answer.
 */
using GameCore.CoinsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using ResultType = GameCore.QuestsGameCore.M2C_GetQuestReward.ResultType;

namespace GameCore.QuestsGameCore;

// When a quest is complete: the server's side of the rules.
public partial class QuestManagerBase
{
    // Ratings are stored as grades, of which the two lowest carry no star.
    private const int GradesWithoutStar = 1;

    private const int MaxStar = 5;

    /// <summary>
    /// Any answer but Success means false here, so the fallback NoQuestData only marks an undecided
    /// type as incomplete.
    /// </summary>
    public bool CheckAllFinComplete(
        QuestSetting XmlQuest, QuestData quest, int characterLv, bool isJoinGuild, CoinData? coinData,
        HeroData[]? AllHeros, StageData[]? AllStages, ItemData[]? AllItems) =>
        QuestSetting.IsDocumentary(XmlQuest.QuestCondition.QuestType)
            ? CheckNoRecordQuestComplete(
                XmlQuest.QuestCondition, characterLv, isJoinGuild, coinData, AllHeros, AllStages, AllItems, ResultType.NoQuestData) == ResultType.Success
            : quest.FinCount >= XmlQuest.QuestCondition.Num;

    /// <summary>Judges by the player's present state.</summary>
    /// <param name="otherTypeResponse">The answer for a kind of quest that the state does not decide.</param>
    public ResultType CheckNoRecordQuestComplete(
        QuestCondition? questCondition, int characterLv, bool isJoinGuild, CoinData? coinData,
        HeroData[]? AllHeros, StageData[]? AllStages, ItemData[]? AllItems, ResultType otherTypeResponse)
    {
        if (questCondition is not { Target1: var target, Num: var num })
            return otherTypeResponse;
        // Null means undecided: the type is not judged by state, or an item quest names item 0.
        // Missing coin data compares as false, not null. Stacks of one item are added as long, so
        // 60 and 50 meet a demand for 100 and large counts do not overflow an int. TimeToTarget
        // with 18 holds from 18:00 until midnight.
        bool? met = questCondition.QuestType switch
        {
            QuestType.HaveItemQuantity when target == 0 => null,
            QuestType.HaveItemQuantity => (AllItems ?? []).Where(item => item.SettingId == target).Sum(item => (long)item.Count) >= num,
            QuestType.ClearOrderStage or QuestType.TotalRateStar or QuestType.TotalFirstClear or QuestType.ClearStageMulitHistory =>
                CheckQuestFinish(questCondition, AllStages),
            QuestType.TotalHeroFiveStar or QuestType.RarityHeroQuantity or QuestType.HaveHeroQuantity or QuestType.GetTargetChara =>
                CheckQuestFinish(questCondition, AllHeros),
            QuestType.FinishDailyQuest or QuestType.TotalFinishHeroQuest => GetFinishQuests(target).Count() >= num,
            QuestType.PlayerRank => characterLv >= num,
            QuestType.HaveMoney => coinData?.Money >= num,
            QuestType.FinishHeroQuest => IsRewarded(target),
            QuestType.FinishTownQuest => TownQuestsAreFinished(target),
            QuestType.ConsignQuestItem or QuestType.ForBattleEvent => true,
            QuestType.TimeToTarget => LocalNow.Hour >= target,
            QuestType.IsJoinGuild => isJoinGuild,
            _ => null,
        };
        // An item quest without a target is a data error; other undecided types get the caller's
        // answer.
        return met switch
        {
            true => ResultType.Success,
            false => ResultType.NotComplete,
            null => questCondition.QuestType == QuestType.HaveItemQuantity ? ResultType.DataError : otherTypeResponse,
        };
    }

    /// <summary>
    /// A rate of 0 counts as not cleared, while a rate of 1 counts as cleared but gives no star.
    /// </summary>
    public bool CheckQuestFinish(QuestCondition? questCondition, StageData[]? stages)
    {
        if (questCondition == null || stages == null)
            return false;
        // Null when the player has no record of the stage; both conditions on a single stage then
        // fail.
        var target = stages.FirstOrDefault(stage => stage.StageId == questCondition.Target1);
        return questCondition.QuestType switch
        {
            QuestType.ClearOrderStage => target is { Rate: not 0 },
            QuestType.ClearStageMulitHistory => target?.ClearCnt >= questCondition.Num,
            QuestType.TotalRateStar => GetTotalStars(stages) >= questCondition.Num,
            QuestType.TotalFirstClear => stages.Count(stage => stage.Rate != 0) >= questCondition.Num,
            _ => false,
        };
    }

    public bool CheckQuestFinish(QuestCondition? questCondition, HeroData[]? heros)
    {
        if (questCondition == null || heros == null)
            return false;
        // GetTargetChara ignores Num, and HaveHeroQuantity counts array entries whatever their
        // hero.
        return questCondition.QuestType switch
        {
            QuestType.TotalHeroFiveStar => heros.Count(hero => hero.Star >= MaxStar) >= questCondition.Num,
            QuestType.RarityHeroQuantity => CountRarity(heros, questCondition.Target1) >= questCondition.Num,
            QuestType.HaveHeroQuantity => heros.Length >= questCondition.Num,
            QuestType.GetTargetChara => heros.Any(hero => hero.SettingId == questCondition.Target1),
            _ => false,
        };
    }

    /// <summary>
    /// Rates 0, 1 and 4 give 0 + 0 + 3 stars; without the lower bound, a rate of 0 would take a
    /// star away.
    /// </summary>
    protected static int GetTotalStars(IEnumerable<StageData> stages) => stages.Sum(stage => Math.Max(stage.Rate - GradesWithoutStar, 0));

    /// <summary>
    /// A hero without a setting yields null, which matches no rarity, not even 0.
    /// </summary>
    protected int CountRarity(IEnumerable<HeroData> heros, uint rarity) => heros.Count(hero => (uint?)hero.GetSetting(Settings)?.Rare == rarity);

    /// <summary>
    /// A complete quest whose reward is unclaimed does not count, nor does one without a record.
    /// </summary>
    protected bool IsRewarded(uint questXid) => GetQuestData(questXid)?.Step == QuestData.Status.FINISH;

    /// <summary>
    /// An unknown village gives false. NPCs without a quest group add nothing, so a known village
    /// with no quests counts as finished.
    /// </summary>
    protected bool TownQuestsAreFinished(uint villageId) =>
        Settings.Villages.Find(villageId) is { } village
        && village.NpcObjs.SelectMany(npc => Settings.AcceptNpcGroups.GetValueOrDefault(npc.Id) ?? []).All(quest => IsRewarded(quest.Id));
}
