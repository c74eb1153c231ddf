/*
 * Sets up one character's complete, small game state for the growth tests: settings tables written
 * as XML, a hero, coins, items and the managers that hold them. Field initialisers run first, so
 * the settings and the hero exist before the constructor builds the managers that need settings
 * and stocks the items. A test then adds monsters or hero fragments through the helper methods and
 * pays for growth through the purse, which wraps the same managers. Each instance has its own
 * state; only the id and the clock are shared.
 */
using GameCore.BadgesGameCore;
using GameCore.CoinsGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HeroFragsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillFragsGameCore;
using Norv.Utilities;

namespace GameCore.Tests.Growth;

/// <summary>A player with a few kinds of everything that can grow.</summary>
internal class Player
{
    /// <summary>
    /// A fixed time, so that records built here carry the same stamp in every run. Being static, it
    /// is set before the instance fields that use it, such as Hero.
    /// </summary>
    public static readonly DateTime Now = new(2024, 3, 6);
    /// <summary>
    /// Differs from run to run but is the same for every Player in one run, so tests should compare
    /// against this field and not a literal.
    /// </summary>
    public static readonly Guid Id = Guid.NewGuid();

    /// <summary>
    /// Rows refer to one another by id, so changing one can break another: hero 101 names statuses
    /// 1 and 2 and equip group 1, equip 2 names equip 1 as its predecessor, and every monster names
    /// gene group 1. The sysval rows are appended to the least set, while the other tables are
    /// given here in full. All 20 exp rows carry the same numbers, so costs read from them do not
    /// change with the level.
    /// </summary>
    public readonly GameSettingContext Settings = TestGameData.Load(
        ("sysval.xml", TestGameData.Least["sysval.xml"] + Values(
            (51, 10), (52, 20), (53, 30), (54, 40), (81, 5), (82, 7), (111, 2), (112, 50), (117, 2), (118, 6),
            (255, 1), (256, 0), (257, 0), (271, 3), (274, 12), (631, 30), (641, 3))),
        ("exp.xml", string.Concat(Enumerable.Range(1, 20).Select(id =>
            $"<exp id='{id}' hero_exp='100' monster_exp='100' strengthen_badge_cost_material='1 1' strengthen_badge_cost_money='10' " +
            "strengthen_equip_cost='10' monster_skill_lv_up_cost='5' skill_frag_return='3' unique_skill_frag_return='8' " +
            "gene_lv_up_item_cost='1 1' gene_lv_up_money_cost='10' monster_gene_draw_money_cost='10'/>"))),
        ("item.xml",
            "<item id='1' item_name='ore' effect_type='物品'/><item id='2' item_name='book' effect_type='角色經驗' effect_value1='60'/>" +
            "<item id='3' item_name='gem' effect_type='基因洗鍊'><able_var able_var_id='1' add_hp='10 20' add_atk='5'/></item>" +
            "<item id='4' item_name='meat' effect_type='魔物飼料'><able_var able_var_id='1' add_hp='10'/></item>" +
            "<item id='5' item_name='badge' effect_type='徽章' price='40'/>" +
            "<item id='101' item_name='shard' item_type='碎片' effect_type='角色碎片'/>"),
        ("skill.xml",
            "<skill id='1011' skill_group_id='101' strengthen_cost_item='101 4' strengthen_cost_money='10'/><skill id='1012' skill_group_id='101'/>" +
            Skill(201) + Skill(202) + Skill(203) + Skill(204) + Skill(205, " monster_unique_skill='是'") + Skill(206, " monster_unique_skill='是'")),
        ("hero.xml", "<hero id='101' dmg_type='物理' aoyi_group_id='101' equip_combine_group_id='1' status_id_1='1' status_id_2='2'/>"),
        ("hero_status.xml", "<hero_status id='1'/><hero_status id='2'/>"),
        ("hero_equip_combine.xml", "<hero_equip_combine id='1' group='1' equip_class='武器' equip_type='長劍'/>"),
        ("hero_equip.xml",
            "<hero_equip id='1' name='sword' item_id='1' equip_class='武器' equip_type='長劍' material='1 2' uplimit='1'/>" +
            "<hero_equip id='2' name='blade' item_id='1' equip_class='武器' equip_type='長劍' material='1 2' uplimit='5' pre_equip='1' unlockcond='消耗素材' condparam1='1' condparam2='3'/>"),
        ("badge_group.xml", "<badge_group id='1' name='lion' dmg_type='物理'/><badge_group id='2' name='owl' dmg_type='魔法'/>"),
        ("badge.xml", "<badge id='5' group_id='1' item_id='5' rare='SSR'/><badge id='6' group_id='2' item_id='5' rare='N'/>"),
        ("monster_gene.xml",
            "<monster_gene id='7' group='1' able_type1='HP' able_val1='1' open_type1='自身等級' open_num1='2' " +
            "able_type2='攻擊力' able_val2='1' open_type2='魔獸餵食次數' open_target2='1' open_num2='2' able_type3='物防' able_val3='1' open_type3='獲得指定魔獸' open_target3='3'/>" +
            "<monster_gene id='8' able_val1='1' open_type1='指定角色搭擋出戰' open_target1='101' able_val2='1' open_type2='指定魔獸出戰' open_target2='1' " +
            "able_val3='1' open_type3='指定魔獸搭擋出戰' open_target3='1'/>"),
        ("monster.xml",
            "<monster id='1' name='slime' gene='1' dmg_type='物理'/><monster id='2' name='wolf' rare='R' gene='1'/><monster id='3' name='wyvern' gene='1'/>" +
            "<monster id='30013' name='blob' gene='1'/>"),
        ("monster_fusion.xml", "<monster_fusion id='1' material1='1' material2='2' result1='3 500'/>"));

    public readonly CoinData Coins = new() { Money = 1000 };
    public readonly HeroManagerBase Heros = new();
    public readonly HeroEquipManagerBase Equips = new();
    public readonly HeroFragManagerBase HeroFrags = new();
    public readonly SkillFragManagerBase SkillFrags = new();
    public readonly FusionLogManagerBase FusionLogs = new();
    /// <summary>
    /// The fixed seed makes the draws repeatable. Each draw moves the generator on, so adding or
    /// reordering calls in a test can change later results.
    /// </summary>
    public readonly RandomSource Random = new MersenneTwister(1);
    public readonly HeroData Hero = HeroGrowth.Create(Id, 101, Now);
    /// <summary>
    /// These four have no initialiser because their constructors take Settings, and a field
    /// initialiser cannot read another instance field.
    /// </summary>
    public readonly ItemManagerBase Items;
    public readonly BadgeManagerBase Badges;
    public readonly MonsterManagerBase Monsters;
    public readonly MonsterLogManagerBase MonsterLogs;

    public Player()
    {
        Items = new ItemManagerBase(Settings);
        Badges = new BadgeManagerBase(Settings);
        Monsters = new MonsterManagerBase(Settings);
        MonsterLogs = new MonsterLogManagerBase(Settings);
        Heros.UpdateHero(Hero);
        // Stocks 10 each of ore, book, gem and meat. The badge item 5 and the shard item 101 are
        // left out, so a test that needs them has to put them in.
        for (uint item = 1; item <= 4; item++)
            Items.Put(Id, item, 10, Now);
    }

    /// <summary>
    /// Built anew at each read, but around the same coins and managers.
    /// </summary>
    public Purse Purse => new(Coins, Items, HeroFrags, SkillFrags, Now);

    /// <summary>
    /// Creates a monster for this character and registers it. The kind must be a row of the monster
    /// table above (1, 2, 3 or 30013), since the lookup result is used without a null check.
    /// Creation is handed the shared Random.
    /// </summary>
    public MonsterData AddMonster(uint kind, params uint[] skills)
    {
        var monster = MonsterCreation.Create(Id, Settings.Monsters.Find(kind)!, 1, Settings, Random, Now);
        // The skill records need the new monster's id, so they can only be made after creation.
        // The ids are passed on as given, without a lookup in the skill table.
        monster.AddSkillData(skills.Select(skill => new MonsterSkillData(monster.Id, skill)));
        Monsters.UpdateMonster([monster]);
        return monster;
    }

    /// <summary>
    /// Uses setting 101, the same as Hero, so the fragments belong to that hero. The count goes
    /// into a new record and is not added to an earlier one here.
    /// </summary>
    public HeroFragData AddHeroFrags(uint count)
    {
        var frag = new HeroFragData(Id, 101, count, Now, Now);
        HeroFrags.UpdateHeroFrag(frag);
        return frag;
    }

    /// <summary>
    /// The pair (51, 10) becomes a sysval row with id 51 and sp_val 10.
    /// </summary>
    private static string Values(params (int Id, int Value)[] values) =>
        string.Concat(values.Select(value => $"<sysval id='{value.Id}' sp_val='{value.Value}'/>"));

    /// <summary>Two levels of a monster skill.</summary>
    private static string Skill(int group, string more = "") => string.Concat(Enumerable.Range(1, 2).Select(level =>
        $"<skill id='{group}{level}' skill_group_id='{group}' data_type='魔獸'{more}/>"));
}
