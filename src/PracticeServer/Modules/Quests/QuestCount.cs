/*
 * Works out how far a running quest has come, without changing the player. Some kinds are computed
 * afresh from what the player has now, so their count can fall; the others add the request's deeds
 * to the count so far. QuestModule.Advance stores the result, and Review forgets the deeds at its
 * end, since a second look would add them again.
 */
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Quests;

/// <summary>The counter of a running quest: read off the player where that can be done, else raised by the request's deeds.</summary>
internal static class QuestCount
{
    private const int AllHeroStars = 5;

    public static int Get(Player player, QuestCondition condition, int before, GameSettingContext settings)
    {
        // Kinds that are either won or not give the full Num or 0. For HistoryRate a stage adds
        // its grades above C, never less than 0. DefaultIfEmpty gives All a zero rate to look at
        // where no stage matches, since All is true of an empty list.
        return condition.QuestType switch
        {
            QuestType.HaveItemQuantity or QuestType.ConsignQuestItem => player.Items.GetItemCount(condition.Target1),
            // A story stage is won once, perhaps before its link of the chain has begun.
            QuestType.ClearGuideStage => player.Stages.StageIsPass(condition.Target1) ? condition.Num : 0,
            QuestType.TargetCharaLevel => Heroes().Select(hero => hero.Level).DefaultIfEmpty().Max(),
            QuestType.HeroFiveStar => Heroes().Count(hero => hero.Star >= AllHeroStars),
            QuestType.HistoryRate => HistoryRates().Sum(rate => Math.Max((int)rate - (int)BattleRate.C, 0)),
            QuestType.HistoryRateFinish => HistoryRates().DefaultIfEmpty().All(rate => rate == BattleRate.S) ? condition.Num : 0,
            QuestType.RewardMoney => Add(player.Changes.GainedMoney),
            QuestType.DepleteMoney => Add(-player.Changes.GainedMoney),
            _ => Add(player.CountDeeds(condition)),
        };

        // The sum is made in long and capped, so it can't wrap. A GainedMoney of -300 adds 0 to
        // RewardMoney and 300 to DepleteMoney.
        int Add(int count) => (int)Math.Min((long)before + Math.Max(count, 0), int.MaxValue);

        IEnumerable<HeroData> Heroes() => player.Heros.GetAll(hero => condition.Target1 == 0 || hero.SettingId == condition.Target1);

        IEnumerable<BattleRate> HistoryRates() => settings.Stages
            .Where(stage => stage.StageType == StageType.History && (condition.Target1 == 0 || stage.Chapter == condition.Target1))
            .Select(stage => (BattleRate)(player.Stages.GetStage(stage.Id)?.Rate ?? 0));
    }
}
