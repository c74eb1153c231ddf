/*
 * Finds ids that a row names but that no row answers to. FindLost goes through the tables and
 * hands Lost, for nearly every kind of reference, the rows, a word for what is named, a function
 * that picks the ids and a test whether an id exists, which Has or AnyOf makes. Lost yields a
 * place and a lack for each id that fails the test. FindLostIds drops exact repeats and groups the
 * rest by the text of the lack, so three rows that name the same missing skill become one message
 * with the first place and "(And 2 more.)". The order of the entries in FindLost therefore decides
 * which place is told.
 */
using GameCore.ActivityLoginGiftGameCore;
using GameCore.BadgesGameCore;
using GameCore.BattleGameCore;
using GameCore.DrawCardGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.QuestsGameCore;
using GameCore.ShopGameCore;
using GameCore.SkillGameCore;
using GameCore.TalkRelatedGameCore;
using Norv.Settings;
using static GameCore.BattleGameCore.BattleEventSetting;
using static GameCore.SysValSetting;
using IapType = GameCore.IAPGameCore.ProductType;

namespace GameCore;

/// <remarks>The ids by which rows name each other. Those that a load refuses anyway are not among them.</remarks>
public static partial class SettingNotes
{
    /// <param name="tables">Their indexes need not be built.</param>
    /// <param name="lines">Where the rows of summons stand, which share an id.</param>
    /// <returns>Each lost row once: dozens may name it, of whom the first is told.</returns>
    private static IEnumerable<string> FindLostIds(GameSettingContext tables, Dictionary<object, int> lines) =>
        from lost in FindLost(tables, lines).Distinct()
        group lost.Place by lost.Lack into places
        let others = places.Skip(1).Any() ? $" (And {places.Count() - 1} more.)" : ""
        select $"{places.First()}: {places.Key}{others}";

    /// <summary>
    /// To add a reference, add an entry whose function gives 0 or nothing when the row's kind uses
    /// the field for something else, as FuncValue1 of an item is a hero, a badge or a piece
    /// depending on ItemFunction. Use the same words for the same target, because FindLostIds joins
    /// lacks by their text. Take(1) picks only the first number of a list as an id. Units up to
    /// LastSide pass without a lookup. Rows of DrawCard share an id, so their place gets the line
    /// too, or Distinct would merge them; lines must hold each such row with a lost hero, else the
    /// indexer throws.
    /// </summary>
    private static IEnumerable<(string Place, string Lack)> FindLost(GameSettingContext tables, Dictionary<object, int> lines) =>
    [
        .. Lost(tables.Heros, "skill group", hero => [.. hero.SkillGroups, hero.AoyiGroupId], AnyOf(tables.Skills, skill => skill.GroupID)),
        .. Lost(tables.Heros, "equipment group", hero => [hero.EquipCombineGroupId], AnyOf(tables.HeroEquipCombines, combine => combine.Group)),
        .. Lost(HeroesOfPlayers(tables), "keepsake in item.xml", hero => [hero.Id], Has(tables.Items)),
        .. Lost(tables.Heros, "group in battle_ai.xml", hero => [hero.AiGroupId], Has(tables.BattleAis)),
        .. Lost(tables.HeroRelationship, "hero in hero.xml", pair => pair.RelationshipHeroIds ?? [], Has(tables.Heros)),
        .. Lost(tables.HeroItemBonus, "hero in hero.xml", bonus => [bonus.HeroId], Has(tables.Heros)),
        .. Lost(tables.HeroItemBonus, "item", bonus => [bonus.ItemId], Has(tables.Items)),
        .. Lost(tables.HeroEquips, "skill", piece => [Named(piece.AddSkill)], Has(tables.Skills)),
        .. Lost(tables.HeroEquips, "piece", piece => [Named(piece.PreEquip)], Has(tables.HeroEquips)),
        .. Lost(tables.HeroEquips, "item", piece => [piece.material.SettingId, piece.UnlockCondition == UnlockCondition.CostItem ? Named(piece.CondParam1) : 0],
            Has(tables.Items)),
        .. Lost(tables.HeroEquips, "stage", piece => [.. piece.GetStages, piece.UnlockCondition == UnlockCondition.Stage_Clear ? Named(piece.CondParam1) : 0],
            Has(tables.Stages)),
        .. Lost(tables.HeroStatus, "skill", status => [status.ATKSkillId, status.TacticsSkillId], Has(tables.Skills)),
        .. Lost(tables.Skills, "item", skill => (skill.StrengthenCostItem ?? []).Take(1), Has(tables.Items)),
        .. Lost(tables.Skills, "buff", BuffsOf, Has(tables.Buffs)),
        .. Lost(tables.Monsters, "skill", monster => [.. monster.AllRandomSkills.Select(skill => skill.SkillId), monster.AtkSkill], Has(tables.Skills)),
        .. Lost(tables.Monsters, "group in battle_ai.xml", monster => [monster.AiGroupId], Has(tables.BattleAis)),
        .. Lost(tables.Monsters, "item", monster => [monster.AdditionItem], Has(tables.Items)),
        .. Lost(tables.Monsters, "group in monster_gene.xml", monster => monster.Gene, AnyOf(tables.MonsterGenes, gene => gene.Group)),
        .. Lost(tables.Monsters, "gene", monster => [monster.GeneStatic], Has(tables.MonsterGenes)),
        .. Lost(tables.MonsterGenes, "stage", gene => TargetsOf(gene, GeneOpenType.ClearOrderStage), Has(tables.Stages)),
        .. Lost(tables.MonsterGenes, "hero in hero.xml", gene => TargetsOf(gene, GeneOpenType.WithTargetCharaLaunch), Has(tables.Heros)),
        .. Lost(tables.MonsterGenes, "monster", gene => TargetsOf(gene, GeneOpenType.FeedMonster, GeneOpenType.GetTargetMonster,
            GeneOpenType.TargetMonsterLaunch, GeneOpenType.WithTargetMonsterLaunch), Has(tables.Monsters)),
        .. Lost(tables.Enemys, "skill", SkillsOf, Has(tables.Skills)),
        .. Lost(tables.Enemys, "group in battle_ai.xml", enemy => [enemy.AiGroupId], Has(tables.BattleAis)),
        .. Lost(tables.Enemys, "item", enemy => enemy.DropItem, Has(tables.Items)),
        .. Lost(tables.Enemys, "item", enemy => enemy.DropDropQuestItemDatas.Select(drop => drop.uItem), Has(tables.Items)),
        .. Lost(tables.Enemys, "quest", enemy => enemy.DropDropQuestItemDatas.Select(drop => drop.uQuestID), Has(tables.Quests)),
        .. Lost(tables.BattleAis, "skill", rule => rule.AiAct is AiActSkill act ? [act.SkillID] : [], Has(tables.Skills)),
        .. Lost(tables.BattleObjs, "quest", thing => thing.ObjType == BattleObjSetting.BattleObjType.CollectQuest ? IdText.Parse(thing.Param) : [], Has(tables.Quests)),
        .. Lost(tables.BattleEvents, "stage", row => [row.StageID], Has(tables.Stages)),
        .. Lost(tables.BattleEvents, "unit", UnitsOf,
            id => id <= LastSide || tables.Enemys.Find(id) != null || tables.Heros.Find(id) != null || tables.Monsters.Find(id) != null),
        .. Lost(tables.BattleEvents, "skill", row => BonusesOf(row, BonusType.GetSkillForTrigger, BonusType.GetSkillForTriggered, BonusType.GetSkillForOther),
            Has(tables.Skills)),
        .. Lost(tables.BattleEvents, "buff", row => BonusesOf(row, BonusType.GetBuffForTrigger, BonusType.GetBuffForTriggered), Has(tables.Buffs)),
        .. Lost(tables.BattleEvents, "quest", row => [row.CompleteQuest], Has(tables.Quests)),
        .. Lost(tables.Items, "hero in hero.xml", item => item.ItemFunction == ItemFunction.CharacterFrag ? [item.FuncValue1] : [], Has(tables.Heros)),
        .. Lost(tables.Items, "badge", item => item.ItemFunction == ItemFunction.Badge ? [item.FuncValue1] : [], Has(tables.Badges)),
        .. Lost(tables.Items, "piece in hero_equip.xml", item => item.ItemFunction == ItemFunction.Equip ? [item.FuncValue1] : [], Has(tables.HeroEquips)),
        .. Lost(tables.Items, "skill group", item => item.ItemFunction == ItemFunction.SkillFrag ? [item.FuncValue1] : [], AnyOf(tables.Skills, skill => skill.GroupID)),
        .. Lost(tables.Items, "row of special_value.xml", item => item.ItemFunction is ItemFunction.TreasureBox or ItemFunction.SelectBox ? [item.FuncValue1] : [],
            Has(tables.SpecialValues)),
        .. Lost(tables.Items, "stage", item => item.GetStages, Has(tables.Stages)),
        .. Lost(tables.MonsterFusions, "monster", fusion => fusion.AllResult.Select(result => result.MonsterId), Has(tables.Monsters)),
        .. Lost(tables.Stages, "item", stage => stage.DropGroups.SelectMany(group => group.DropProbs.Select(drop => drop.uItemId)), Has(tables.Items)),
        .. Lost(tables.Stages, "enemy", stage => [.. stage.AlertMonsters, .. stage.helping_hero], Has(tables.Enemys)),
        .. Lost(tables.Stages, "stage", stage => stage.PreId, Has(tables.Stages)),
        .. Lost(tables.Stages, "goal in stage_opinion.xml", stage => stage.Opinions, Has(tables.StageOpinions)),
        .. Lost(tables.Stages, "part of the story in main_flag.xml", stage => [stage.PreMainflagId], Has(tables.MainFlag)),
        .. Lost(tables.Stages, "quest", stage => [stage.PreQuestId, .. stage.uLinkedQuests], Has(tables.Quests)),
        .. Lost(tables.Stages, "hero in hero.xml", stage => stage.uLockHeros, Has(tables.Heros)),
        .. Lost(tables.Stages, "chapter", stage => stage.StageType == StageType._Difficult ? [Named(stage.Chapter)] : [],
            AnyOf(tables.StageAreas.Where(area => area.AreaType == AreaType.ChapterStage), area => area.VillageID)),
        .. Lost(tables.Stages, "item", stage => [.. stage.RewardItems, stage.ActivityItemId, .. stage.GuildWarReward.Take(1), .. stage.GuildWarAllKillReward.Take(1)],
            Has(tables.Items)),
        .. Lost(tables.StageOpinions, "item", goal => IdText.Parse(goal.RewardItemStr.Split('#')[0]), Has(tables.Items)),
        .. Lost(tables.StageOpinions, "enemy", goal => TargetOf(goal, ActType.TargetEnemyDead, ActType.TargetEnemyDeadInTurn, ActType.GetTargeItem,
            ActType.TargetEnemyIDHPRate, ActType.TargetEnemyIDAliveNum), Has(tables.Enemys)),
        .. Lost(tables.StageOpinions, "hero in hero.xml", goal => TargetOf(goal, ActType.TargetHGLaunch, ActType.TargetHGNoLaunch, ActType.TargetHGLaunchAndALive), Has(tables.Heros)),
        .. Lost(tables.StageAreas, "part of the story in main_flag.xml", area => [area.MainFlagID], Has(tables.MainFlag)),
        .. Lost(tables.StageAreas, "village", area => area.AreaType == AreaType.Normal ? [area.VillageID] : [], Has(tables.Villages)),
        .. Lost(tables.StageAreas, "group in event_point.xml", area => [area.EventPointID], AnyOf(tables.EventPoints, point => point.GroupId)),
        .. Lost(tables.StageAreas, "area", area => area.AllLinkIds, Has(tables.StageAreas)),
        .. Lost(tables.EventPoints, "part of the story in main_flag.xml", point => [point.PreMainFlag], Has(tables.MainFlag)),
        .. Lost(tables.EventPoints, "area", point => [point.FromStageArea, point.ToStageArea], Has(tables.StageAreas)),
        .. Lost(tables.EventPoints, "stage", point => point.EventPointType == EventPointSetting.EventType.BattleEvent ? [point.Param1, point.Param2] : [],
            Has(tables.Stages)),
        .. Lost(tables.MainFlag, "part of the story in main_flag.xml", flag => flag.PreMainFlagIDs, Has(tables.MainFlag)),
        .. Lost(tables.MainFlag, "stage", flag => [.. flag.PreCondition == PreConditionType.ClearStage ? flag.ConditionValues : [],
            TriggerOf(flag, TriggerActionType.ClearStage)], Has(tables.Stages)),
        .. Lost(tables.MainFlag, "area", flag => [TriggerOf(flag, TriggerActionType.IntoStageArea)], Has(tables.StageAreas)),
        .. Lost(tables.MainFlag, "village", flag => [TriggerOf(flag, TriggerActionType.EnterTown, TriggerActionType.ExitTown)], Has(tables.Villages)),
        .. Lost(tables.MainFlag, "text in string.xml", flag => flag.OtherEvent == OtherEventType.ShowText ? [flag.EventValue] : [], Has(tables.Strings)),
        .. Lost(tables.MainFlag, "hero in hero.xml", flag => [flag.ShowHeroIcon], Has(tables.Heros)),
        .. Lost(tables.ReviewS, "stage", chapter => [chapter.ChapterPreStage, .. OpenStories(chapter).Select(story => story.ReviewPreStage)], Has(tables.Stages)),
        .. Lost(tables.ReviewS, "quest", chapter => [chapter.ChapterPreQuest, .. OpenStories(chapter).Select(story => story.ReviewPreQuest)], Has(tables.Quests)),
        .. Lost(tables.ReviewS, "part of the story in main_flag.xml", chapter => [chapter.MainStagePreId, .. OpenStories(chapter).Select(story => story.MainStagePreId)],
            Has(tables.MainFlag)),
        .. Lost(tables.ReviewS, "hero in hero.xml", chapter => [chapter.ChapterPicId], Has(tables.Heros)),
        .. Lost(tables.TutorialS, "hero in hero.xml", step => [step.HeroPic], Has(tables.Heros)),
        .. Lost(tables.TutorialS.Where(step => step.Kind == TutorialKind.Main), "lesson", step => [step.GroupId], id => Enum.IsDefined((TutorialGroup)id)),
        .. Lost(tables.TutorialS.Where(step => step.Kind == TutorialKind.Dispersion), "side lesson", step => [step.GroupId],
            id => Enum.IsDefined((DispersionTutorialGroup)id)),
        .. Lost(tables.Dungeons, "stage", dungeon => [.. dungeon.DungeonFloorDatas.Select(floor => floor.FloorStageID), dungeon.NeedStageId], Has(tables.Stages)),
        .. Lost(tables.Dungeons, "item", dungeon => [dungeon.FirstBonus], Has(tables.Items)),
        .. Lost(tables.Villages, "stage", village => [village.PreStage], Has(tables.Stages)),
        .. Lost(tables.Villages, "quest", village => ShownPeople(village).Select(npc => npc.ShowPreQuest), Has(tables.Quests)),
        .. Lost(tables.Villages, "hero in hero.xml", village => ShownPeople(village).Select(npc => npc.HeroGroupId), Has(tables.Heros)),
        .. Lost(tables.Villages, "line in village_dialog.xml", village => ShownPeople(village).SelectMany(npc => npc.NormalDialogs.Concat(npc.MoreDialogs).Concat(npc.CompleteDialogs)),
            Has(tables.VillageDialogs)),
        .. Lost(tables.VillageDialogs, "npc_id in village.xml", line => [line.HeroId], AnyOf(tables.Villages.SelectMany(village => village.NpcObjs), npc => npc.Id)),
        .. Lost(tables.VillageDialogs, "line in village_dialog.xml", line => line.NextDialogs, Has(tables.VillageDialogs)),
        .. Lost(tables.Quests, "line in village_dialog.xml", LinesOf, Has(tables.VillageDialogs)),
        .. Lost(tables.Quests, "item", quest => [.. quest.QuestGetItems.Select(item => item.XID), TargetOf(quest, QuestType.ConsignQuestItem,
            QuestType.HaveItemQuantity, QuestType.RewardItemQuantity)], Has(tables.Items)),
        .. Lost(tables.Quests, "stage", quest => [quest.QuestStage, .. quest.PreStages ?? [], TargetOf(quest, QuestType.ClearOrderStage, QuestType.ClearOrderStageMulit,
            QuestType.ClearGuideStage, QuestType.ClearStageMulitHistory)], Has(tables.Stages)),
        .. Lost(tables.Quests, "area", quest => [TargetOf(quest, QuestType.ClearStageArea, QuestType.DefeatTargetAreaEnemy)], Has(tables.StageAreas)),
        .. Lost(tables.Quests, "hero in hero.xml", quest => [quest.PreHero, TargetOf(quest, QuestType.GetTargetChara, QuestType.TargetCharaLaunch,
            QuestType.TargetCharaPairLaunch, QuestType.TargetCharaLevel, QuestType.HeroFiveStar)], Has(tables.Heros)),
        .. Lost(tables.Quests, "npc_id in village.xml", quest => [quest.AcceptNpc, quest.FinishNpc, TargetOf(quest, QuestType.TalkToNPC)],
            AnyOf(tables.Villages.SelectMany(village => village.NpcObjs), npc => npc.Id)),
        .. Lost(tables.Quests, "quest", quest => quest.PreQuests ?? [], Has(tables.Quests)),
        .. Lost(tables.Quests, "quest with the quest_group", quest => [TargetOf(quest, QuestType.FinishDailyQuest, QuestType.TotalFinishHeroQuest)],
            AnyOf(tables.Quests, quest => quest.QuestGroupId)),
        .. Lost(tables.Quests, "quest_group_id in multi_quest_group.xml", quest => quest.QuestPlace == QuestPlace.Group ? [quest.QuestGroupId] : [],
            AnyOf(tables.MultiQuestGroups, side => side.QuestGroupId)),
        .. Lost(tables.MultiQuestGroups, "quest with the quest_group", side => [side.QuestGroupId], AnyOf(tables.Quests, quest => quest.QuestGroupId)),
        .. Lost(tables.MultiQuestGroups, "hero in hero.xml", side => [side.UseHeroId], Has(tables.Heros)),
        .. Lost(tables.SpecialValues, "item", list => TargetsOf(list, ObjType.Item), Has(tables.Items)),
        .. Lost(tables.SpecialValues, "hero in hero.xml", list => TargetsOf(list, ObjType.Hero), Has(tables.Heros)),
        .. Lost(tables.Shops, "item", goods => [goods.EventItemId, goods.EffectType is Effect.GiveItem or Effect.DrawHero ? goods.Value1 : 0], Has(tables.Items)),
        .. Lost(tables.Shops, "shop_id in activity_shop_set.xml", goods => goods.ShopType == ShopType.EventShop ? [goods.EventId] : [],
            AnyOf(tables.ActivityShopSets, shop => shop.ShopId)),
        .. Lost(tables.Shops, "group in draw_card.xml", goods => goods.EffectType == Effect.DrawHero ? [goods.EventId] : [], Has(tables.DrawCard)),
        .. Lost(tables.Shops, "monster", goods => goods.EffectType == Effect.GiveMonster ? [goods.Value1] : [], Has(tables.Monsters)),
        .. Lost(tables.Shops, "row of special_value.xml", goods => goods.EffectType == Effect.Package ? [goods.Value1] : [], Has(tables.SpecialValues)),
        .. Lost(tables.Shops, "stage", goods => [goods.BeforeStage], Has(tables.Stages)),
        .. Lost(tables.IAPs, "stage", product => [product.BeforeStage], Has(tables.Stages)),
        .. Lost(tables.IAPs, "row of special_value.xml", product => product.Type == IapType.GiftPackage ? [product.Parameter1] : [], Has(tables.SpecialValues)),
        .. Lost(tables.IAPs, "item", product => product.Type == IapType.PeriodCard ? [product.Parameter2] : [], Has(tables.Items)),
        .. Lost(tables.IAPs, "group in system_effect.xml", product => product.Type == IapType.PeriodCard ? [product.Parameter4] : [], Has(tables.SystemEffects)),
        .. tables.DrawCard.Where(row => row.HeroXid != 0 && tables.Heros.Find(row.HeroXid) == null)
            .Select(row => ($"{SettingDataException.PlaceOf(row)}, line {lines[row]}", $"there is no {Name("hero in hero.xml", row.HeroXid)}.")),
        .. Lost(tables.Badges, "item with the badge's own id,", badge => [badge.Id], Has(tables.Items)),
        .. Lost(tables.BadgeGroups, "skill", kind => kind.AllSkill, Has(tables.Skills)),
        .. Lost(tables.BadgeGroups, "half of a title in badge_title.xml", kind => [kind.PrefixId, kind.SuffixId], Has(tables.BadgeTitles)),
        .. Lost(tables.BadgeTitleCombines, "half of a title in badge_title.xml", title => [title.PrefixId, title.SuffixId], Has(tables.BadgeTitles)),
        .. Lost(tables.ActivityLoginGift, "row of special_value.xml", gift => [gift.SpecialValueId], Has(tables.SpecialValues)),
        .. Lost(tables.ActivityLoginGift, "line in dialog_3.xml", gift => [(gift.CharacterId * 10000) + gift.CharacterDialogue], Has(tables.Dialog)),
        .. Lost(tables.ActivityShopSets, "line in dialog_3.xml", shop => [(shop.HeroPic * 10000) + shop.TalkId], Has(tables.Dialog)),
        .. Lost(tables.ActivityQuest, "event", quest => [quest.WeeklyActivityId], Has(tables.WeeklyActivitys)),
        .. Lost(tables.ActivityQuest, "item", quest => [quest.ItemId, .. quest.QuestGetItems.Select(item => item.XID)], Has(tables.Items)),
        .. Lost(tables.WeeklyActivitys, "area", activity => [activity.StageAreaId], Has(tables.StageAreas)),
        .. Lost(tables.WeeklyActivitys, "item", activity => [activity.ItemId], Has(tables.Items)),
        .. Lost(tables.WeeklyActivitys, "shop in activity_shop_set.xml", activity => [activity.ActivityShopSetId], Has(tables.ActivityShopSets)),
        .. Lost(tables.WeeklyActivitys, "hero in hero.xml", activity => activity.RecommendedRole.Split('/').SelectMany(hero => IdText.Parse(hero.Split('#')[0])), Has(tables.Heros)),
        .. Lost(tables.WeeklyActivitys, "line in dialog_3.xml", LinesOf, Has(tables.Dialog)),
        .. Lost(tables.MonsterPvpAccumulationRewards, "item", reward => [reward.BasicItem?.uItemID ?? 0], Has(tables.Items)),
        .. Lost(tables.WarHonorRewards, "item", reward => [reward.ItemId1], Has(tables.Items)),
        .. Lost(tables.WarRankRewards, "item", reward => [reward.ItemId1, reward.ItemId2, reward.ItemId3, reward.ItemId4], Has(tables.Items)),
        .. Lost(tables.Exps, "item", level => [.. level.StrengthenBadgeCostMaterial.Take(1), .. level.GeneLvUpItemCost.Take(1)], Has(tables.Items)),
        .. Lost(tables.SysValS, "stage", value => NumberOf(value, ID.ChangeBGM_PreStage, ID.BattleSkipPreStage, ID.TutorialStage1, ID.TutorialStage2,
            ID.TutorialStage3, ID.TutorialStage4, ID.TutorialStage5), Has(tables.Stages)),
        .. Lost(tables.SysValS, "item", value => SysValLvUpAward.IsAward(value.Id) ? IdText.Parse(value.pSpVal.Split('/').ElementAtOrDefault(1)) : [],
            Has(tables.Items)),
        .. Lost(tables.SysValS, "enemy", value => NumberOf(value, ID.TutorialCapturedEnemy), Has(tables.Enemys)),
        .. Lost(tables.SysValS, "row of special_value.xml", value => NumberOf(value, ID.Explore1ItemGroup1, ID.Explore1ItemGroup2, ID.Explore1ItemGroup3,
            ID.Explore1ItemGroup4, ID.Explore2ItemGroup1, ID.Explore2ItemGroup2, ID.Explore2ItemGroup3, ID.Explore2ItemGroup4, ID.Explore3ItemGroup1,
            ID.Explore3ItemGroup2, ID.Explore3ItemGroup3, ID.Explore3ItemGroup4), Has(tables.SpecialValues)),
        .. Lost(tables.SysValS, "part of the story in main_flag.xml", value => NumberOf(value, ID.Secret_Open_Need_MainTrigger, ID.Shop_Open_Need_MainTrigger,
            ID.MonsterPVP_Open_Need_MainTrigger, ID.Daily_Stage_Open_Need_MainTrigger, ID.Guild_Open_Need_MainTrigger, ID.History_Open_Need_MainTrigger,
            ID.Difficult_Open_Need_MainTrigger, ID.Dungeon_Open_Need_MainTrigger), Has(tables.MainFlag)),
    ];

    /// <summary>
    /// An id of 0 means that nothing is named and is skipped before the test, so the functions
    /// passed in needn't filter it. A function must return an empty sequence and not null, which is
    /// why some callers add "?? []". An id that a row names twice comes out twice, and FindLostIds
    /// removes the repeat. Name puts the id before the last two words if the text ends in .xml:
    /// "hero in hero.xml" and 7 give "hero 7 in hero.xml", while "item" gives "item 7". Such a text
    /// needs at least two spaces, or the insert position is -1 and throws.
    /// </summary>
    private static IEnumerable<(string Place, string Lack)> Lost<TRow>(
        IEnumerable<TRow> rows, string what, Func<TRow, IEnumerable<uint>> named, Func<uint, bool> exists)
        where TRow : ISettingEntry =>
        from row in rows
        where IsSeen(row)
        from id in named(row)
        where id != 0 && !exists(id)
        select (SettingDataException.PlaceOf(row), $"there is no {Name(what, id)}.");

    /// <summary>The file in which a row should stand, if it is said, comes last.</summary>
    private static string Name(string what, uint id) =>
        what.Insert(what.EndsWith(".xml", StringComparison.Ordinal) ? what.LastIndexOf(' ', what.LastIndexOf(' ') - 1) : what.Length, $" {id}");

    /// <summary>
    /// For ids that are the key of a row in the table. The returned function keeps the table and
    /// looks into it at each call, so it answers by what the table holds then, unlike AnyOf, which
    /// takes its set beforehand.
    /// </summary>
    private static Func<uint, bool> Has<TRow>(SettingDictionary<uint, TRow> table)
        where TRow : class, IIndexableSettingEntry<uint> => id => table.Find(id) != null;

    /// <summary>
    /// The same test for tables whose key is shared by a group of rows. It tells that the group can
    /// be found, not that a certain row is in it. The type of the table picks between the two
    /// overloads, so an entry in FindLost reads the same for both kinds.
    /// </summary>
    private static Func<uint, bool> Has<TRow>(SettingGroup<uint, TRow> table)
        where TRow : class, IGroupingSettingEntry<uint> => id => table.Find(id) != null;

    /// <summary>
    /// For numbers that aren't the key of their table, such as GroupID of a skill or VillageID of
    /// an area. The set is built once, when AnyOf is called, and the returned function is its
    /// Contains: groups 5, 5 and 6 become a set of 5 and 6, and a 7 is lost. This spares a walk
    /// through the rows for each id, but rows added later aren't seen. Without rows the set is
    /// empty, and each id that Lost tests against it is reported. A group 0 in the set changes
    /// nothing there, as Lost skips 0 first.
    /// </summary>
    private static Func<uint, bool> AnyOf<TRow>(IEnumerable<TRow> rows, Func<TRow, uint> group) => rows.Select(group).ToHashSet().Contains;
}
