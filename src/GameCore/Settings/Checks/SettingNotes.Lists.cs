using System.Globalization;
using GameCore.BattleGameCore;
using GameCore.CharactersGameCore;
using GameCore.DrawCardGameCore;
using GameCore.MapGameCore;
using GameCore.ShopGameCore;
using Norv.Settings;

namespace GameCore;

/// <remarks>What a load leaves out of a row without a word, and a price that nobody can pay.</remarks>
public static partial class SettingNotes
{
    private static IEnumerable<string> FindLostEntries(GameSettingContext tables) =>
    [
        .. Unread(tables.Stages, "item#chance, such as 201#60", DropText.CanRead, stage =>
        [
            ("drop_prob1", stage.DropProb1), ("drop_prob2", stage.DropProb2), ("drop_prob3", stage.DropProb3), ("drop_prob4", stage.DropProb4),
            ("drop_prob5", stage.DropProb5),
        ]),
        .. Unread(tables.Stages, "amount#chance, such as 2#40", IsCount, stage =>
        [
            ("drop_count_prob1", stage.DropCountProb1), ("drop_count_prob2", stage.DropCountProb2), ("drop_count_prob3", stage.DropCountProb3),
            ("drop_count_prob4", stage.DropCountProb4), ("drop_count_prob5", stage.DropCountProb5),
        ]),
        // A find without a chance is only shown, such as what the stage's enemies leave behind.
        .. from stage in tables.Stages
           from find in stage.DropGroups.SelectMany(finds => finds.DropProbs)
           where find is { uItemId: not 0, fProb: 0 } && !stage.AlertMonsters.Any(enemy => tables.Enemys.Find(enemy)?.DropItem.Contains(find.uItemId) == true)
           select $"{SettingDataException.PlaceOf(stage)}: nobody finds item {find.uItemId} without a chance, such as {find.uItemId}#60.",
        .. Unread(tables.Villages, "stalls#-560#-40", picture => picture.Split('#').Skip(1).All(IsNumber), village =>
            new (string Field, string[] Pictures)[]
            {
                ("sky", village.Skys), ("bg", village.BGs), ("long_shot1", village.LongShot1s), ("long_shot2", village.LongShot2s), ("road", village.Roads),
                ("medium_shot", village.MediumShots), ("close_shot", village.CloseShots),
            }.Select(layer => (layer.Field, (string?)string.Join('/', layer.Pictures))).ToArray()),
        .. Unread(tables.Stages, "3,4", IsCell, stage => [("default_pos", stage.DefaultPos)]),
        .. Unread(tables.Quests, "item#amount, such as 201#5", IsReward, quest => [("get_item", quest.QuestGetItemInfo)]),
        .. Unread(tables.ActivityQuest, "item#amount, such as 201#5", IsReward, quest => [("get_item", quest.GetItem)]),
        .. Unread(tables.WeeklyActivitys, "10001/10002", entry => IsId(entry.Split('#')[0]), activity => [("recommended_role", activity.RecommendedRole)]),
        .. Unread(tables.ActivityLoginGift, "#FFFAF0", IsColor, gift =>
        [
            ("title_text_color_code", gift.TitleTextColorCode), ("window_title_text_color_code", gift.WindowTitleTextColorCode),
            ("create_object_text_color_code", gift.CreateObjectTextColorCode),
        ]),
        .. Misfits(tables.MonsterPvpHierarchyRewards, "201 5", tier =>
        [
            ("daily_reward1", tier.DailyReward1), ("daily_reward2", tier.DailyReward2), ("settlement_reward1", tier.SettlementReward1),
            ("settlement_reward2", tier.SettlementReward2), ("achieve_reward1", tier.AchieveReward1), ("achieve_reward2", tier.AchieveReward2),
        ]),
        .. Misfits(tables.MonsterPvpAccumulationRewards, "201 5", chest =>
            [("honor_reward1", chest.HonorReward1), ("honor_reward2", chest.HonorReward2), ("basic_reward", chest.BasicReward)]),
        .. Unread(tables.Stages, "a number", IsId, stage => [("linked_quests", stage.pLinked_Quests), ("lock_hero", stage.Lock_Hero)]),
        .. Unread(tables.MainFlag, "a number", IsId, flag => [("pre_mainflag", flag.PreMainFlagID), ("condition_value", flag.ConditionValue)]),
        .. Unread(tables.Enemys, "a number", IsId, enemy => [("drop", enemy.pDropItem), ("dropnum", enemy.pDropNum)]),
        .. tables.Enemys.Where(enemy => enemy.DropItem.Length != enemy.DropNum.Length)
            .Select(enemy => $"{SettingDataException.PlaceOf(enemy)}: drop has {enemy.DropItem.Length} entries, and dropnum {enemy.DropNum.Length}."),
        .. tables.Enemys.Where(enemy => enemy is { pDropQuestItemID: not "", pDropQuestItemNum: not "", pDropQuestItemProb: not "", DropDropQuestItemDatas: [] })
            .Select(enemy => $"{SettingDataException.PlaceOf(enemy)}, drop_quest_itemid: '{enemy.pDropQuestItemID}' can't be read. Write it as 1003#302."),
        .. Misfits(tables.Monsters, "3151 1 0.8", monster =>
        [
            ("random_skill1", monster.RandomSkill1), ("random_skill2", monster.RandomSkill2), ("random_skill3", monster.RandomSkill3),
            ("random_skill4", monster.RandomSkill4),
        ]),
        .. Misfits(tables.MonsterFusions, "30010 300", pair =>
        [
            ("result1", pair.Result1), ("result2", pair.Result2), ("result3", pair.Result3), ("result4", pair.Result4), ("result5", pair.Result5),
            ("result6", pair.Result6), ("result7", pair.Result7), ("result8", pair.Result8), ("result9", pair.Result9), ("result10", pair.Result10),
        ]),
        .. Misfits(tables.HeroEquips, "201 2", piece => [("material", piece.Material)]),
        .. Misfits(tables.Exps, "171 2", exp => [("strengthen_badge_cost_material", exp.StrengthenBadgeCostMaterial)]),
        .. Misfits(tables.Exps, "181 1", exp => [("gene_lv_up_item_cost", exp.GeneLvUpItemCost)]),
        .. Misfits(tables.Skills, "211 2", skill => [("strengthen_cost_item", skill.StrengthenCostItem)]),
        .. Misfits(tables.Stages, "201 5", stage => [("guild_war_reward", stage.GuildWarReward), ("guild_war_all_kill_reward", stage.GuildWarAllKillReward)]),
        .. Misfits(tables.Villages, "-480 -40", village =>
        [
            .. village.NpcObjs.SelectMany(npc => new (string, Array)[] { ("pos", npc.Pos), ("dialog_offset", npc.DialogOffset), ("shadow_size", npc.ShadowSize) }
                .Select(pair => ($"npc_id {npc.Id}, {pair.Item1}", pair.Item2))),
        ]),
        .. Unread(tables.BattleAis, "敵方, 我方, 其他 or 我方英雄", IsSide, rule =>
            rule.CondType is AiCondType.TargetSide or AiCondType.TargetDistance or AiCondType.UnitCount ? [("cond_param1", rule._CondParam1)] : []),
        .. Unread(tables.BattleAis, "自動選擇 or 不施放", rule => rule is "自動選擇" or "不施放", rule => rule.AiAct is AiActSkill ? [("act_param2", rule._ActParam2)] : []),
        .. Unread(tables.BattleAis, "最少RAP消耗, 最大攻擊倍率, 最大作用人數 or 最大屬性優勢", IsSkillRule, rule =>
            rule.AiAct is AiActSkill ? [("act_param3", rule._ActParam3), ("act_param4", rule._ActParam4), ("act_param5", rule._ActParam5)] : []),
        .. Unread(tables.Skills, "0.5", IsNumber, skill =>
        [
            ("bonus_then_dmg_if_val1", skill.BonusThenDmgIf_val1), ("bonus_then_dmg_effect_val1", skill.BonusThenDmgEffect_val1),
            ("bonus_then_dmg_if_val2", skill.BonusThenDmgIf_val2), ("bonus_then_dmg_effect_val2", skill.BonusThenDmgEffect_val2),
            ("dmg_then_bonus_if_val1", skill.DmgThenBonusIf_val1), ("dmg_then_bonus_effect_val1", skill.DmgThenBonusEffect_val1),
            ("dmg_then_bonus_if_val2", skill.DmgThenBonusIf_val2), ("dmg_then_bonus_effect_val2", skill.DmgThenBonusEffect_val2),
        ]),
        .. Unread(tables.StageOpinions, "item#amount, such as 201#5", entry => entry != "0" && IsReward(entry), goal => [("reward_item", goal.RewardItemStr)]),
        .. from calendar in tables.ActivityLoginGift.Select(gift => (List: gift.SpecialValueId, Days: (int)gift.Days)).Append((List: LoginCycle.Rewards, Days: LoginCycle.Days))
           let list = tables.SpecialValues.Find(calendar.List)
           where list != null && list.ValueGroups.Count(reward => reward != null) < calendar.Days
           select $"{SettingDataException.PlaceOf(list)}: it has {list.ValueGroups.Count(reward => reward != null)} rewards for {calendar.Days} days of login.",
        .. tables.Shops.Where(goods => goods.Price < 0).Select(goods => $"{SettingDataException.PlaceOf(goods)}: nobody can pay a price of {goods.Price}."),
        .. tables.Shops.Where(goods => goods is { EffectType: Effect.DrawHero, Value2: not (0 or 1 or DrawCardRules.MultiDrawTimes) })
            .Select(goods => $"{SettingDataException.PlaceOf(goods)}, value2: nobody can draw {goods.Value2} heroes at once. Write 1 or {DrawCardRules.MultiDrawTimes}."),
        .. from stage in tables.Stages
           from cost in ((string Field, int Value)[])[("cost_ap", stage.CostAp), ("cost_bp", stage.CostBp)]
           where cost.Value < 0
           select $"{SettingDataException.PlaceOf(stage)}, {cost.Field}: nobody can pay {cost.Value}.",
        .. from stage in tables.Stages
           let limits = tables.Exps.Where(exp => exp.Id <= Math.Max(stage.RecommendLv, stage.LimitLv)).Select(exp => exp.ApLimit).ToArray()
           where limits.Length > 0 && stage.CostAp > limits.Max()
           select $"{SettingDataException.PlaceOf(stage)}, cost_ap: {stage.CostAp} is more than the ap_limit of players at its level, {limits.Max()}.",
    ];

    private static bool IsId(string entry) => IdText.Parse(entry).Length > 0;

    /// <summary>A 0 says that there is none.</summary>
    private static bool IsCount(string entry) => entry == "0" || DropText.Parse(entry, static (_, chance) => chance) is [> 0];

    /// <summary>A 0 says that there is none.</summary>
    private static bool IsCell(string entry) => entry == "0" || (entry.Split(',') is [var x, var y] && int.TryParse(x, out _) && int.TryParse(y, out _));

    private static bool IsColor(string entry) => entry.TrimStart('#') is { Length: 6 or 8 } digits && digits.All(char.IsAsciiHexDigit);

    private static bool IsSide(string entry) => TargetSides.TryParse(entry, out var side) && side != TargetSide.None;

    private static bool IsSkillRule(string entry) => SkillSelectRules.TryParse(entry, out var rule) && rule != SkillSelectRule.None;

    private static bool IsNumber(string entry) => float.TryParse(entry, NumberStyles.Float, CultureInfo.InvariantCulture, out _);

    /// <summary>A 0 says that there is none.</summary>
    private static bool IsReward(string entry) => entry == "0" || RewardText.Parse(entry).Count() * 2 == entry.Split('#').Length;

    private static IEnumerable<string> Unread<TRow>(
        IEnumerable<TRow> rows, string example, Func<string, bool> canRead, Func<TRow, (string Field, string? Text)[]> lists)
        where TRow : ISettingEntry =>
        from row in rows
        from list in lists(row)
        where !string.IsNullOrEmpty(list.Text)
        from entry in list.Text.Split('/')
        where !canRead(entry)
        select $"{SettingDataException.PlaceOf(row)}, {list.Field}: '{entry}' can't be read. Write it as {example}.";

    /// <summary>
    /// Finds lists with fewer numbers than the example, or more: with one that is there twice, the next has the wrong meaning.
    /// A mere 0 says that there is none.
    /// </summary>
    private static IEnumerable<string> Misfits<TRow>(
        IEnumerable<TRow> rows, string example, Func<TRow, (string Field, Array List)[]> lists)
        where TRow : ISettingEntry =>
        from row in rows
        from list in lists(row)
        let missing = example.Split(' ').Length - list.List.Length
        where list.List.Length > 0 && missing != 0 && !(list.List.Length == 1 && list.List.GetValue(0) is 0 or 0u or 0f)
        select $"{SettingDataException.PlaceOf(row)}, {list.Field}: {(missing > 0 ? "a number is missing" : "there is a number too many")}. Write it as {example}.";
}
