/*
 * Finds entries in text columns that fail the reading test chosen for their column.
 * FindLostEntries pairs each table with a sample of the right form, a test and a selector that
 * names the columns. Unread then does the walking: it passes over rows that IsSeen rejects and
 * columns without text, cuts the rest at '/', and makes one note of each entry that fails. Nothing
 * is thrown or changed here, and the tests keep only whether an entry can be read, not its value.
 */
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Norv.Settings;

namespace GameCore;

/// <remarks>What a load leaves out of a row without a word.</remarks>
public static partial class SettingNotes
{
    /// <summary>
    /// A selector may return an empty array to exempt a row, as the battle AI ones do when
    /// cond_param1 or the act_params hold something else. The chances of drop_quest_itemprob are
    /// cut at '$' first and at '/' by Unread, so "0.5$0.3/0.2" gives three entries. A picture is
    /// tested only after its name: "hills#0#40" tests 0 and 40, and a bare "hills" passes. For
    /// IsReward, "201#5" has two parts and must yield one reward, so a part without its partner is
    /// noticed.
    /// </summary>
    private static IEnumerable<string> FindLostEntries(GameSettingContext tables) =>
    [
        .. Unread(tables.Stages, "item#chance, such as 201#60", DropText.CanRead, stage =>
        [
            ("drop_prob1", stage.DropProb1), ("drop_prob2", stage.DropProb2), ("drop_prob3", stage.DropProb3), ("drop_prob4", stage.DropProb4),
            ("drop_prob5", stage.DropProb5),
        ]),
        .. Unread(tables.Stages, "amount#chance, such as 2#40", DropText.CanRead, stage =>
        [
            ("drop_count_prob1", stage.DropCountProb1), ("drop_count_prob2", stage.DropCountProb2), ("drop_count_prob3", stage.DropCountProb3),
            ("drop_count_prob4", stage.DropCountProb4), ("drop_count_prob5", stage.DropCountProb5),
        ]),
        .. Unread(tables.Quests, "item#amount, such as 201#5", IsReward, quest => [("get_item", quest.QuestGetItemInfo)]),
        .. Unread(tables.ActivityQuest, "item#amount, such as 201#5", IsReward, quest => [("get_item", quest.GetItem)]),
        .. Unread(tables.StageOpinions, "item#amount, such as 201#5", IsReward, goal => [("reward_item", goal.RewardItemStr)]),
        .. Unread(tables.Stages, "a number", IsId, stage => [("linked_quests", stage.pLinked_Quests), ("lock_hero", stage.Lock_Hero)]),
        .. Unread(tables.MainFlag, "a number", IsId, flag => [("pre_mainflag", flag.PreMainFlagID), ("condition_value", flag.ConditionValue)]),
        .. Unread(tables.Enemys, "a number", IsId, enemy => [("drop", enemy.pDropItem), ("dropnum", enemy.pDropNum)]),
        .. Unread(tables.BattleAis, "敵方, 我方, 其他 or 我方英雄", entry => TargetSides.TryParse(entry, out var side) && side != TargetSide.None, rule =>
            rule.CondType is AiCondType.TargetSide or AiCondType.TargetDistance or AiCondType.UnitCount ? [("cond_param1", rule._CondParam1)] : []),
        .. Unread(tables.BattleAis, "最少RAP消耗, 最大攻擊倍率, 最大作用人數 or 最大屬性優勢", entry => SkillSelectRules.TryParse(entry, out var order) && order != SkillSelectRule.None, rule =>
            rule.AiAct is AiActSkill ? [("act_param3", rule._ActParam3), ("act_param4", rule._ActParam4), ("act_param5", rule._ActParam5)] : []),
        .. Unread(tables.Enemys, "0.5", IsNumber, enemy => [.. enemy.pDropQuestItemProb.Split('$').Select(chance => ("drop_quest_itemprob", chance))]),
        .. Unread(tables.Villages, "picture#x#y, such as hills#0#40", picture => picture.Split('#').Skip(1).All(IsNumber), village =>
        [
            .. from layer in new[]
               {
                   ("sky", village.Skys), ("bg", village.BGs), ("long_shot1", village.LongShot1s), ("long_shot2", village.LongShot2s), ("road", village.Roads),
                   ("medium_shot", village.MediumShots), ("close_shot", village.CloseShots),
               }
               from picture in layer.Item2
               select (layer.Item1, picture),
        ]),
        .. Unread(tables.Skills, "0.5", IsNumber, skill =>
        [
            ("bonus_then_dmg_if_val1", skill.BonusThenDmgIf_val1), ("bonus_then_dmg_if_val2", skill.BonusThenDmgIf_val2),
            ("dmg_then_bonus_if_val1", skill.DmgThenBonusIf_val1), ("dmg_then_bonus_if_val2", skill.DmgThenBonusIf_val2),
        ]),
        .. Unread(tables.Skills, "0.5, or 1/2 for several", IsNumber, skill =>
        [
            ("bonus_then_dmg_effect_val1", skill.BonusThenDmgEffect_val1), ("bonus_then_dmg_effect_val2", skill.BonusThenDmgEffect_val2),
            ("dmg_then_bonus_effect_val1", skill.DmgThenBonusEffect_val1), ("dmg_then_bonus_effect_val2", skill.DmgThenBonusEffect_val2),
        ]),
    ];

    /// <summary>
    /// The number itself is dropped, so one that is out of range for its column still passes.
    /// </summary>
    private static bool IsNumber(string entry) => NumberText.TryParse<float>(entry, out _);

    /// <summary>
    /// One id is enough. Unread hands over a single piece at a time, so a piece without any id is
    /// noticed even when its neighbours have some.
    /// </summary>
    private static bool IsId(string entry) => IdText.Parse(entry).Length > 0;

    /// <summary>A 0 says that there is none.</summary>
    private static bool IsReward(string entry) => entry == "0" || RewardText.Parse(entry).Count() * 2 == entry.Split('#').Length;

    /// <summary>
    /// Only a column that is empty as a whole is passed over. An empty piece within a list, as in
    /// "5//7", goes to canRead like any other. IsSeen comes before the selector, so nothing is read
    /// from rows that are switched off. The text of example ends up in the note, so it must show a
    /// form that canRead accepts.
    /// </summary>
    private static IEnumerable<string> Unread<TRow>(
        IEnumerable<TRow> rows, string example, Func<string, bool> canRead, Func<TRow, (string Field, string? Text)[]> lists)
        where TRow : ISettingEntry =>
        from row in rows
        where IsSeen(row)
        from list in lists(row)
        where !string.IsNullOrEmpty(list.Text)
        from entry in list.Text.Split('/')
        where !canRead(entry)
        select $"{SettingDataException.PlaceOf(row)}, {list.Field}: '{entry}' can't be read. Write it as {example}.";
}
