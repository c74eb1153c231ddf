/*
 * Reports missing values in heroes, their star levels, relationships, equipment and badges. Heroes
 * that players can own must say much more than the others, so SettingNotes.HeroesOfPlayers is
 * asked first and its result narrows the rules for heroes and for their status rows. Equipment and
 * badges are judged by their own values and by the badge groups.
 */
using GameCore.HeroEquipsGameCore;
using GameCore.MapGameCore;

namespace GameCore;

/// <remarks>Heroes and what they wear.</remarks>
internal sealed partial class NeededValues
{
    /// <summary>
    /// A bonus of a piece and its growth belong together: with add_hp="50" and no hp_growth, only
    /// hp_growth is reported, and a piece with neither is left alone. A condition and its parameter
    /// check each other, and CostItem needs a second parameter as well.
    /// </summary>
    private IEnumerable<string> FindLostOfHeroes(GameSettingContext tables)
    {
        var owned = SettingNotes.HeroesOfPlayers(tables);
        // Status rows outside this set, such as those used only by heroes that players can't own,
        // need no talent or tactics skill.
        var stars = owned.SelectMany(hero => hero.AllStatusId).ToHashSet();
        return
        [
            .. Lacking(tables.Heros, "name", "full_name", "atkskillid", "base_move", "base_jump", "expression_group",
                "status_id_1", "status_id_2", "status_id_3", "status_id_4", "status_id_5"),
            .. Lacking(owned, "sort_num", "element", "dmg_type", "job", "rare", "description", "first_draw_talk", "equip_combine_group_id",
                "skill_group_id1", "skill_group_id2", "aoyi_group_id"),
            .. Lacking(tables.HeroStatus, "atk_skill_id", "base_hp", "grow_hp", "base_atk", "grow_atk", "base_physical_def", "grow_physical_def",
                "base_magic_def", "grow_magic_def", "base_luck", "rap", "max_rap"),
            .. Lacking(tables.HeroStatus.Where(status => stars.Contains(status.Id)), "talent_skill_id", "tactics_skill_id"),
            .. Lacking(tables.HeroRelationship, "to_explore_talk", "end_explore_talk"),
            .. Lacking(Written<HeroItemBonusSettings>(), "hero_id", "item_id", "bonus_counts"),
            .. Lacking(Written<HeroEquipSetting>(), "item_id", "equip_class", "equip_type", "rarity", "pic_name", "uplimit"),
            .. Lacking(tables.HeroEquips.Where(piece => piece.UpLimit > 0), "material"),
            .. Lacking(tables.HeroEquips.Where(piece => piece.EquipClass == EquipClass.Weapon), "add_power", "power_growth"),
            .. Lacking(tables.HeroEquips.Where(piece => piece.AddHp != 0 || piece.HpGrowth != 0), "add_hp", "hp_growth"),
            .. Lacking(tables.HeroEquips.Where(piece => piece.AddAtk != 0 || piece.AtkGrowth != 0), "add_atk", "atk_growth"),
            .. Lacking(tables.HeroEquips.Where(piece => piece.AddPhysicalDef != 0 || piece.PhysicalDefGrowth != 0), "add_physical_def", "pdef_growth"),
            .. Lacking(tables.HeroEquips.Where(piece => piece.AddMagicDef != 0 || piece.MagicDefGrowth != 0), "add_magic_def", "mdef_growth"),
            .. Lacking(tables.HeroEquips.Where(piece => piece.CondParam1 != 0), "unlockcond"),
            .. Lacking(tables.HeroEquips.Where(piece => piece.UnlockCondition is UnlockCondition.HeroLV or UnlockCondition.Stage_Clear), "condparam1"),
            .. Lacking(tables.HeroEquips.Where(piece => piece.UnlockCondition == UnlockCondition.CostItem), "condparam1", "condparam2"),
            .. Lacking(tables.HeroEquipCombines, "equip_type"),
        ];
    }

    /// <summary>
    /// The last two rules look at the groups and not at the title itself. A single group with
    /// PrefixId 0 lifts the need for prefix_id from all titles, since a title may then go without
    /// that half; the suffix works the same way. With no groups at all, All is true and the titles
    /// are asked for both halves. In the groups, a prefix or a suffix other than 0 is enough.
    /// </summary>
    private IEnumerable<string> FindLostOfBadges(GameSettingContext tables) =>
    [
        .. Lacking(tables.Badges, "group_id", "pic", "rare"),
        .. Lacking(tables.BadgeGroups, "skill1"),
        // One half is enough, and then makes titles of one half.
        .. Lacking(tables.BadgeGroups.Where(kind => kind.PrefixId == 0 && kind.SuffixId == 0), "prefix_id", "suffix_id"),
        .. Lacking(tables.BadgeMainAbles, "init_value"),
        .. Lacking(tables.BadgeTitleCombines.Where(_ => tables.BadgeGroups.All(kind => kind.PrefixId != 0)), "prefix_id"),
        .. Lacking(tables.BadgeTitleCombines.Where(_ => tables.BadgeGroups.All(kind => kind.SuffixId != 0)), "suffix_id"),
    ];
}
