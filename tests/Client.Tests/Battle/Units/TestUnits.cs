/*
 * Supplies a small set of linked game data and builds heroes and an enemy from it for tests of
 * unit numbers. Settings is loaded once and shared by all tests that use it, so it should be
 * treated as read-only. Hero and Enemy wrap it in a new BHero on each call, which keeps HP and
 * buffs of one test out of another. The rows are chosen so that expected values can be worked out
 * by hand.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.BattleGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;

namespace Client.Tests.Battle.Units;

/// <summary>A few rows with round numbers, and units made of them.</summary>
internal static class TestUnits
{
    /// <summary>
    /// Rows refer to each other by id, so an id cannot change alone: the hero names status rows 1
    /// and 2, equipment group 1, attack skill 11 and skill groups 2 to 4, and the badge groups name
    /// skills 81 and 82. Tests rely on the numbers too. The enemy's attack at level 3 is 10 + 2 *
    /// 1.5 = 13, so buff 4 shields 13 * 0.5 + 5 = 11.5, which counts as 11. Buffs 1 to 3 share a
    /// group, where 1 and 3 have equal weights and 2 has a lower one, to test which of them stays.
    /// </summary>
    public static readonly GameSettingContext Settings = TestGameData.Load(
        ("sysval.xml", TestGameData.Least["sysval.xml"] +
            "<sysval id='541' sp_val='0.5'/><sysval id='326' sp_val='2'/><sysval id='32' sp_val='5'/>" +
            "<sysval id='321' sp_val='1.5'/><sysval id='322' sp_val='0.5'/><sysval id='323' sp_val='2'/><sysval id='361' sp_val='10'/><sysval id='362' sp_val='300'/><sysval id='363' sp_val='100'/><sysval id='370' sp_val='100'/><sysval id='371' sp_val='900'/><sysval id='329' sp_val='10'/><sysval id='351' sp_val='5'/>" +
            "<sysval id='207' sp_val='3'/><sysval id='213' sp_val='0.1'/><sysval id='319' sp_val='77'/>"),
        ("hero.xml",
            "<hero id='1' name='Ann' sort_num='7' element='火' dmg_type='物理' equip_combine_group_id='1' base_move='3' base_jump='1' atkskillid='11'" +
            " aoyi_group_id='5' skill_group_id1='2' skill_group_id2='3' skill_group_id3='4' status_id_1='1' status_id_2='2'/>"),
        ("hero_status.xml",
            "<hero_status id='1' base_hp='100' grow_hp='10' base_atk='50' grow_atk='2' base_physical_def='30' grow_physical_def='1' base_magic_def='20'" +
            " base_luck='0.25' rap='4' max_rap='10' talent_skill_id='61' tactics_skill_id='71'/>" +
            "<hero_status id='2' base_hp='200'/>"),
        ("hero_equip_combine.xml", "<hero_equip_combine id='1' group='1' equip_class='武器' equip_type='長劍'/><hero_equip_combine id='2' group='1' equip_class='鞋子' equip_type='皮靴'/>"),
        ("hero_equip.xml",
            "<hero_equip id='1' name='Stick' item_id='1' equip_class='武器' equip_type='長劍' add_atk='1'/>" +
            "<hero_equip id='2' name='Sword' item_id='1' equip_class='武器' equip_type='長劍' uplimit='2' add_hp='20' hp_growth='5' add_power='1.5' power_growth='0.7' add_move='1' add_skill='62'/>" +
            "<hero_equip id='3' name='Boots' item_id='1' equip_class='鞋子' equip_type='皮靴' add_physical_def='4'/>"),
        ("item.xml", "<item id='1' item_name='Iron' effect_type='物品'/>"),
        ("badge_main_able.xml",
            "<badge_main_able id='1' able_type='攻擊'/><badge_main_able id='2' able_type='HP' init_value='1' value3='7'/><badge_main_able id='3' able_type='物防'/><badge_main_able id='4' able_type='魔防'/>"),
        ("badge.xml", "<badge id='1' group_id='1' rare='SR'/><badge id='2' group_id='2'/>"),
        ("badge_group.xml",
            "<badge_group id='1' name='Brave' prefix_id='1' suffix_id='2' title_priority='後綴' skill1='81' skill2='82'/>" +
            "<badge_group id='2' name='Bold' prefix_id='3' suffix_id='4' title_priority='前綴' skill1='81'/>"),
        ("badge_title_combine.xml", "<badge_title_combine id='1' prefix_id='1' suffix_id='4' add_hp='1000'/><badge_title_combine id='2' prefix_id='3' suffix_id='2' add_hp='5'/>"),
        ("monster.xml",
            "<monster id='1' name='Slime' element='水' dmg_type='魔法' atkskill='11' base_hp='100' grow_hp='10' base_atk='10' output_power='2' grow_output_power='0.5'" +
            " rap='3' max_rap='9' base_move='2' base_luck='0.1' gene='1'/>"),
        ("monster_gene.xml",
            "<monster_gene id='101' group='1' prob='1' type='升級' able_type1='HP' able_val1='10' grow_val1='2' open_type1='SelfLevel' open_num1='1'" +
            " able_type2='HP百分比' able_val2='0.5' open_type2='SelfLevel' open_num2='1' able_type3='最大RAP' able_val3='1.9' open_type3='SelfLevel' open_num3='1'/>"),
        ("enemy.xml",
            "<enemy id='1' name='Wolf' level='3' hp='30' grow_hp='5' rap='6' max_rap='8' atk='10' grow_atk='1.5' output_power='0.3' grow_output_power='0.1'" +
            " physical_def='3' move='3.9' jump='1' atkskill='11' skill1='21' sp_skill='51' passive_skill='61' monster_id='1'/>"),
        ("battle_ai.xml", "<battle_ai group='101' act_type='Stand'/><battle_ai group='102' act_type='Stand'/><battle_ai group='103' act_type='Stand'/>"),
        ("buff.xml",
            "<buff id='1' group='1' weights='2' buff_type='攻擊加成' buff_scale='0.5'/><buff id='2' group='1' weights='1' buff_type='攻擊加成'/>" +
            "<buff id='3' group='1' weights='2' buff_type='攻擊加成' debuff='是'/><buff id='4' buff_type='生命護盾' buff_scale='0.5' buff_add='5'/>" +
            "<buff id='5' buff_type='出血' buff_scale='0.1' buff_add='50'/><buff id='6' buff_type='強制目標'/><buff id='7' buff_type='強制目標'/>" +
            "<buff id='8' buff_type='免疫狀態' buff_add='1'/><buff id='9' group='2' buff_type='凍結' debuff='是'/>" +
            "<buff id='10' buff_type='回復量加成' buff_scale='0.5' buff_add='3'/><buff id='11' buff_type='無敵'/><buff id='12' buff_type='根性'/>" +
            "<buff id='13' buff_type='物理格檔率' buff_add='1'/><buff id='14' buff_type='普攻致死率' buff_add='1'/><buff id='15' buff_type='負面狀態抵抗' buff_add='1'/>" +
            "<buff id='16' buff_type='吸血' buff_scale='0.5'/><buff id='17' buff_type='擊殺RAP回復' buff_add='2'/>" +
            "<buff id='18' buff_type='暴擊加成' buff_add='0.075'/>"),
        ("skill.xml", string.Concat(
            Skill(11, 1), Skill(21, 2), Skill(22, 2), Skill(31, 3), Skill(51, 5), Skill(61, 6, "特性"), Skill(62, 6, "特性"), Skill(71, 7), Skill(81, 8),
            Skill(82, 8, "特性"))));

    /// <summary>
    /// Only the level has a value by default. Missing skills become an empty array, while missing
    /// equipment and badges are handed on as null. Each hero gets a new Guid, so two of them never
    /// share an identity although they come from the same row.
    /// </summary>
    public static BHero Hero(int level = 5, HeroEquipData[]? equips = null, BadgeData[]? badges = null, HeroSkillData[]? skills = null) => new(
        Settings, new HeroData(Guid.Empty, Guid.NewGuid(), 1, 1) { Level = level, SkillDatas = skills ?? [] }, equips, badges);

    /// <summary>
    /// Built from enemy row 1, whose level is 3, so growth applies on top of the base values. A new
    /// object comes back on each call, and a test may wound it or give it buffs without touching
    /// the shared row.
    /// </summary>
    public static BHero Enemy() => new(Settings, Settings.Enemys.Find(1));

    /// <summary>
    /// Only the default type gets a target; for another type, as in Skill(61, 6, "特性"), the
    /// attribute is left out altogether. The group is what heroes refer to, so 21 and 22 are both
    /// found through group 2. The method reads no static field, which matters because it runs while
    /// Settings is still being initialised.
    /// </summary>
    private static string Skill(int id, int group, string type = "主動") =>
        $"<skill id='{id}' skill_group_id='{group}' skill_type='{type}' {(type == "主動" ? "target='敵方'" : "")} atk_type='傷害' atk_scale='1' skpic_id='1' name='skill {id}'/>";
}
