using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;
using GameCore.QuestsGameCore;
using GameCore.ShopGameCore;
using GameCore.SkillGameCore;
using Norv.Settings;

namespace GameCore;

/// <remarks>What rows can't do without, though a load takes them as they are.</remarks>
public static partial class SettingNotes
{
    // What a hero says to visitors: {hero}{line}, the line in four digits.
    private const uint LinesOfHero = 10000, Greeting = 2, FirstAnswer = 7, LastAnswer = 13;

    /// <param name="tables">Their indexes need not be built.</param>
    /// <param name="misread">Rows of which something was left out because it can't be read.</param>
    private static IEnumerable<string> FindHalfRows(GameSettingContext tables, HashSet<object> misread)
    {
        var drawn = tables.DrawCard.Select(row => row.HeroXid).ToHashSet();
        var played = tables.Heros.Where(hero => hero.SortNum != 0 || drawn.Contains(hero.Id)).ToArray();
        return
        [
            .. Lacking(tables.Stages, stage => [(stage.Name, "name"), (stage.BattleInfo, "battle_info"), (stage.StageInfo, "stage_info")]),
            .. tables.Stages.Where(stage => !stage.Open).Select(stage => $"{SettingDataException.PlaceOf(stage)}: it is closed to all without open=\"true\"."),
            .. Lacking(tables.Heros, hero =>
            [
                (hero.Name, "name"), (hero.AtkSkillID, "atkskillid"), (hero.BaseMove, "base_move"), (hero.ExpressionGroups.Length, "expression_group"),
                (hero.statusId1, "status_id_1"), (hero.statusId2, "status_id_2"), (hero.statusId3, "status_id_3"), (hero.statusId4, "status_id_4"),
                (hero.statusId5, "status_id_5"),
            ]),
            .. Lacking(played, hero => [(hero.SortNum, "sort_num"), (hero.SkillGroupId1, "skill_group_id1"), (hero.AoyiGroupId, "aoyi_group_id")]),
            .. played.Where(hero => !Speaks(tables, hero)).Select(hero =>
                $"{SettingDataException.PlaceOf(hero)}: {hero.Name} never speaks. Write rows {LineOf(hero, Greeting)} (the greeting) and " +
                $"{LineOf(hero, FirstAnswer)} to {LineOf(hero, LastAnswer)} (answers to a touch) in dialog_2.xml."),
            .. Lacking(tables.HeroStatus, status => [(status.BaseHp, "base_hp"), (status.BaseAtk, "base_atk"), (status.RAP, "rap"), (status.MaxRAP, "max_rap")]),
            .. Lacking(tables.Skills, skill =>
            [
                (skill.GroupID, "skill_group_id"), (skill.Name, "name"), (skill.Icon, "icon"), (skill.Skilltype == SkillType.ACTIVE ? skill.SkpicID : 1, "skpic_id"),
            ]),
            .. FindLostLevels(tables),
            .. FindDoubledLevels(tables),
            .. FindDearAttacks(tables),
            .. FindLostRanks(tables),
            .. FindFalls(tables, misread),
            .. FindRings(tables.Quests, quest => quest.PreQuests is { Length: > 1 } && quest.PreQuestCondition == PreQuestCondtion.FinishOne ? [] : quest.PreQuests ?? []),
            .. FindRings(tables.HeroEquips, piece => [Named(piece.PreEquip)]),
            .. Lacking(tables.HeroEquipCombines.DistinctBy(slot => slot.Group), first => [.. Enum.GetValues<EquipClass>()
                .Except(tables.HeroEquipCombines.Where(slot => slot.Group == first.Group).Select(slot => slot.EquipClass))
                .Select(lost => ((object)0, $"{lost} in group {first.Group}"))]),
            .. Lacking(tables.Monsters, monster =>
            [
                (monster.Name, "name"), (monster.SortNum, "sort_num"), (monster.AtkSkill, "atkskill"), (monster.BaseHp, "base_hp"), (monster.BaseAtk, "base_atk"),
                (monster.BaseRAP, "rap"), (monster.MaxRAP, "max_rap"), (monster.BaseMove, "base_move"),
            ]),
            .. Lacking(tables.Items, item => [(item.ItemName, "item_name")]),
            // What is meant to be free has a limit.
            .. Lacking(tables.Shops.Where(goods => goods.LimitNum == 0), goods => [(goods.Price, "price")]),
            .. Lacking(tables.Shops.Where(goods => goods.EffectType is Effect.GiveItem or Effect.APRecover), goods => [(goods.Value1, "value1")]),
            .. Lacking(tables.Quests, quest => [(quest.Name, "name")]),
            .. Lacking(tables.Enemys, enemy =>
            [
                (enemy.Name, "name"), (enemy.picId, "picid"), (enemy.level, "level"), (enemy.AtkSkill, "atkskill"), (enemy.HP, "hp"), (enemy.Atk, "atk"),
                (enemy.RAP, "rap"), (enemy.MaxRAP, "max_rap"),
            ]),
        ];

        IEnumerable<string> Lacking<TRow>(IEnumerable<TRow> rows, Func<TRow, (object Value, string Field)[]> needed)
            where TRow : ISettingEntry =>
            from row in rows
            where !misread.Contains(row)
            let lacks = needed(row).Where(need => need.Value is "" or 0 or 0u or 0f).Select(need => need.Field).ToArray()
            where lacks.Length > 0
            select $"{SettingDataException.PlaceOf(row)}: there is no {string.Join(", no ", lacks)}.";
    }

    /// <summary>Who grows, and who learns a skill, stops at the level before a gap.</summary>
    private static IEnumerable<string> FindLostLevels(GameSettingContext tables) =>
        from row in tables.Skills.Select(skill => (Row: (ISettingEntry)skill, skill.Id, skill.Level, HasBefore: tables.Skills.Find(skill.Id - 1) != null))
            .Concat(tables.Exps.Select(exp => (Row: (ISettingEntry)exp, exp.Id, Level: exp.Id, HasBefore: tables.Exps.Find(exp.Id - 1) != null)))
        where row.Level > 1 && !row.HasBefore
        select $"{SettingDataException.PlaceOf(row.Row)}: nobody gets to level {row.Level} without a row {row.Id - 1}.";

    /// <summary>Mostly one of them has the skill group of another skill.</summary>
    private static IEnumerable<string> FindDoubledLevels(GameSettingContext tables) =>
        from skill in tables.Skills
        where skill.GroupID != 0
        group skill by (skill.GroupID, skill.Level) into same
        from other in same.Skip(1)
        select $"{SettingDataException.PlaceOf(other)}: skill group {same.Key.GroupID} has a level {same.Key.Level} already, #{same.First().Id}.";

    /// <summary>Other skills may wait for badges and genes that raise the limit.</summary>
    private static IEnumerable<string> FindDearAttacks(GameSettingContext tables)
    {
        var most = tables.HeroStatus.Select(status => status.MaxRAP).Concat(tables.Monsters.Select(monster => (float)monster.MaxRAP)).DefaultIfEmpty().Max();
        return tables.Heros.Select(hero => hero.AtkSkillID).Concat(tables.Monsters.Select(monster => monster.AtkSkill)).Distinct()
            .Select(id => tables.Skills.Find(id)).Where(attack => attack?.Cost > most)
            .Select(attack => $"{SettingDataException.PlaceOf(attack!)}: nobody can strike for a cost of {attack!.Cost}. The highest max_rap is {most}.");
    }

    private static IEnumerable<string> FindLostRanks(GameSettingContext tables) =>
        from prize in tables.WarRankRewards
        where prize.StartRank > 1 && !tables.WarRankRewards.Any(other => other.StartRank < prize.StartRank && other.EndRank >= prize.StartRank - 1)
        select $"{SettingDataException.PlaceOf(prize)}: no row has a prize for rank {prize.StartRank - 1}.";

    private static bool Speaks(GameSettingContext tables, HeroSetting hero) =>
        tables.Dialog.Find(LineOf(hero, Greeting)) != null
        || Enumerable.Range((int)FirstAnswer, (int)(LastAnswer - FirstAnswer + 1)).Any(line => tables.Dialog.Find(LineOf(hero, (uint)line)) != null);

    private static uint LineOf(HeroSetting hero, uint line) => (hero.Id * LinesOfHero) + line;
}
