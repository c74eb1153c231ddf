using GameCore.ActivityLoginGiftGameCore;
using GameCore.BadgesGameCore;
using GameCore.BattleGameCore;
using GameCore.DrawCardGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using GameCore.QuestsGameCore;
using GameCore.ShopGameCore;
using GameCore.SkillGameCore;
using GameCore.TalkRelatedGameCore;
using Norv.Settings;

namespace GameCore;

/// <remarks>The ids by which rows name each other. Those that a load refuses anyway are not among them.</remarks>
public static partial class SettingNotes
{
    /// <param name="tables">Their indexes need not be built.</param>
    /// <param name="lines">Where the rows of summons stand, which share an id.</param>
    private static IEnumerable<string> FindLostIds(GameSettingContext tables, Dictionary<object, int> lines) =>
    [
        .. Lost(tables.Heros, "skill group", hero => [.. hero.SkillGroups, hero.AoyiGroupId], AnyOf(tables.Skills, skill => skill.GroupID)),
        .. Lost(tables.Heros, "equipment group", hero => [hero.EquipCombineGroupId], AnyOf(tables.HeroEquipCombines, combine => combine.Group)),
        .. Lost(tables.Heros, "keepsake in item.xml", hero => [hero.Id], Has(tables.Items)),
        .. Lost(tables.Heros, "group in battle_ai.xml", hero => [hero.AiGroupId], Has(tables.BattleAis)),
        .. Lost(tables.HeroStatus, "skill", status => [status.TacticsSkillId], Has(tables.Skills)),
        .. Lost(tables.Skills, "item", skill => (skill.StrengthenCostItem ?? []).Take(1), Has(tables.Items)),
        .. Lost(tables.Skills, "buff", BuffsOf, Has(tables.Buffs)),
        .. Lost(tables.Monsters, "skill", monster => [.. monster.AllRandomSkills.Select(skill => skill.SkillId), monster.AtkSkill], Has(tables.Skills)),
        .. Lost(tables.Monsters, "group in battle_ai.xml", monster => [monster.AiGroupId], Has(tables.BattleAis)),
        .. Lost(tables.Enemys, "skill", SkillsOf, Has(tables.Skills)),
        .. Lost(tables.Enemys, "group in battle_ai.xml", enemy => [enemy.AiGroupId], Has(tables.BattleAis)),
        .. Lost(tables.Enemys, "item", enemy => enemy.DropItem, Has(tables.Items)),
        .. Lost(tables.Items, "hero", item => item.ItemFunction == ItemFunction.CharacterFrag ? [item.FuncValue1] : [], Has(tables.Heros)),
        .. Lost(tables.Items, "badge", item => item.ItemFunction == ItemFunction.Badge ? [item.FuncValue1] : [], Has(tables.Badges)),
        .. Lost(tables.MonsterFusions, "monster", fusion => fusion.AllResult.Select(result => result.MonsterId), Has(tables.Monsters)),
        .. Lost(tables.Stages, "item", stage => stage.DropGroups.SelectMany(group => group.DropProbs.Select(drop => drop.uItemId)), Has(tables.Items)),
        .. Lost(tables.Stages, "enemy", stage => [.. stage.AlertMonsters, .. stage.helping_hero], Has(tables.Enemys)),
        .. Lost(tables.Stages, "stage", stage => stage.PreId, Has(tables.Stages)),
        .. Lost(tables.Stages, "goal in stage_opinion.xml", stage => stage.Opinions, Has(tables.StageOpinions)),
        .. Lost(tables.Stages, "part of the story in main_flag.xml", stage => [stage.PreMainflagId], Has(tables.MainFlag)),
        .. Lost(tables.StageAreas, "part of the story in main_flag.xml", area => [area.MainFlagID], Has(tables.MainFlag)),
        .. Lost(tables.StageAreas, "area", area => area.AllLinkIds, Has(tables.StageAreas)),
        .. Lost(tables.StageAreas, "stage with the stage_area_id", area => area.AreaType == AreaType.GuildWar ? [area.Id] : [],
            AnyOf(tables.Stages, stage => stage.StageAreaId)),
        .. Lost(tables.Dungeons, "stage", dungeon => [.. dungeon.DungeonFloorDatas.Select(floor => floor.FloorStageID), dungeon.NeedStageId], Has(tables.Stages)),
        .. Lost(tables.Villages, "hero", village => village.NpcObjs.Select(npc => npc.HeroGroupId), Has(tables.Heros)),
        .. Lost(tables.Villages, "line", village => village.NpcObjs.SelectMany(npc => npc.NormalDialogs.Concat(npc.MoreDialogs)), Has(tables.VillageDialogs)),
        .. Lost(tables.VillageDialogs, "line", line => line.NextDialogs, Has(tables.VillageDialogs)),
        .. Lost(tables.Quests, "line", LinesOf, Has(tables.VillageDialogs)),
        .. Lost(tables.Quests, "item", quest => quest.QuestGetItems.Select(item => item.XID), Has(tables.Items)),
        .. Lost(tables.Quests, "stage", quest => [quest.QuestStage], Has(tables.Stages)),
        .. Lost(tables.Quests, "quest", quest => quest.PreQuests ?? [], Has(tables.Quests)),
        .. Lost(tables.SpecialValues, "item", ItemsOf, Has(tables.Items)),
        .. Lost(tables.Shops, "item", goods => goods.EffectType == Effect.GiveItem ? [goods.Value1] : [], Has(tables.Items)),
        .. tables.DrawCard.Where(row => row.HeroXid != 0 && tables.Heros.Find(row.HeroXid) == null)
            .Select(row => $"{SettingDataException.PlaceOf(row)}, line {lines[row]}: there is no hero {row.HeroXid}."),
        .. Lost(tables.Badges, "item", badge => [badge.Id], Has(tables.Items)),
        .. Lost(tables.ActivityLoginGift, "row of special_value.xml", gift => [gift.SpecialValueId], Has(tables.SpecialValues)),
        .. Lost(tables.ActivityLoginGift, "line", gift => [(gift.CharacterId * 10000) + gift.CharacterDialogue], Has(tables.Dialog)),
        .. Lost(tables.ActivityShopSets, "line", shop => [(shop.HeroPic * 10000) + shop.TalkId], Has(tables.Dialog)),
    ];

    private static IEnumerable<string> Lost<TRow>(IEnumerable<TRow> rows, string what, Func<TRow, IEnumerable<uint>> named, Func<uint, bool> exists)
        where TRow : ISettingEntry =>
        from row in rows
        from id in named(row).Distinct()
        where id != 0 && !exists(id)
        select $"{SettingDataException.PlaceOf(row)}: there is no {what} {id}.";

    private static Func<uint, bool> Has<TRow>(SettingDictionary<uint, TRow> table)
        where TRow : class, IIndexableSettingEntry<uint> => id => table.Find(id) != null;

    private static Func<uint, bool> Has<TRow>(SettingGroup<uint, TRow> table)
        where TRow : class, IGroupingSettingEntry<uint> => id => table.Find(id) != null;

    private static Func<uint, bool> AnyOf<TRow>(IEnumerable<TRow> rows, Func<TRow, uint> group) => rows.Select(group).ToHashSet().Contains;

    private static IEnumerable<uint> BuffsOf(SkillSetting skill) => skill.BonusThenDmgDataS.Concat(skill.DmgThenBonusDataS)
        .Where(bonus => bonus.bonusEffect == BonusEffect.Buff)
        .SelectMany(bonus => bonus.pBonusEffectVal.Split('/')).Select(id => uint.TryParse(id, out var buff) ? buff : 0);

    private static IEnumerable<uint> SkillsOf(EnemySetting enemy) =>
        [enemy.AtkSkill, enemy.SkillId1, enemy.SkillId2, enemy.SpSkill, enemy.PassiveSkill, enemy.TacticsSkill];

    private static IEnumerable<uint> LinesOf(QuestSetting quest) =>
        [quest.QuestDesc, quest.QuestDialog, quest.AcceptDialog, quest.RejectDialog, quest.ScheduleDialog, quest.FinishDialog, quest.NpcEndDialog];

    private static IEnumerable<uint> ItemsOf(SpecialValueSetting list) =>
        list.ValueGroups.Where(target => target?.TargetType == ObjType.Item).Select(target => target!.TargetId);
}
