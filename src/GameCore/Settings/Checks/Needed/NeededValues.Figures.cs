/*
 * Reports missing values in the tables of monsters, enemies, experience and dialog, and gathers
 * the findings on heroes and badges with them. FindLostOfFigures joins the lists in a fixed order,
 * which is the order of the messages. Many rules hang on other tables: sets of ids are gathered
 * first, and a row is asked for more when its id or picture id is among them. The tables must
 * therefore be loaded together before this runs.
 */
using GameCore.BattleGameCore;
using GameCore.MonstersGameCore;
using GameCore.ShopGameCore;

namespace GameCore;

/// <remarks>Monsters and enemies, what growing takes, and what is said.</remarks>
internal sealed partial class NeededValues
{
    private IEnumerable<string> FindLostOfFigures(GameSettingContext tables) =>
        [.. FindLostOfHeroes(tables), .. FindLostOfMonsters(tables), .. FindLostOfEnemies(tables), .. FindLostOfGrowth(tables), .. FindLostOfBadges(tables),
        .. FindLostOfLines(tables)];

    /// <summary>
    /// A monster that can be had by fusion, capture or purchase must write the value that goes with
    /// that way. The ways are read from the tables that offer them, so a new fusion or shop row can
    /// bring up a lack in a monster that hasn't changed.
    /// </summary>
    private IEnumerable<string> FindLostOfMonsters(GameSettingContext tables)
    {
        var fused = tables.MonsterFusions.SelectMany(pair => pair.AllResult).Select(result => result.MonsterId).ToHashSet();
        var caught = tables.Enemys.Select(enemy => enemy.MonsterId).ToHashSet();
        var sold = tables.Shops.Where(goods => goods.EffectType == Effect.GiveMonster).Select(goods => goods.Value1).ToHashSet();
        // Kept as an array since it is gone through twice for each slot below.
        var grown = tables.MonsterGenes.Where(gene => gene.geneType == MonsterGeneSetting.GeneType.LvUp).ToArray();
        // Slots count from 1 as in the names, the conditions from 0: slot 1 reads
        // OpenConditions[0] and asks for open_target1 and open_num1. OpenConditions needs at least
        // MaxGeneSlot entries, or the index fails.
        var slots = Enumerable.Range(1, (int)MonsterDefine.MaxGeneSlot);
        return
        [
            .. Lacking(tables.Monsters, "name", "sort_num", "rare", "element", "forcetype", "dmg_type", "atkskill", "random_skill1", "base_hp", "grow_hp",
                "base_atk", "grow_atk", "output_power", "grow_output_power", "base_physical_def", "grow_physical_def", "base_magic_def", "grow_magic_def",
                "rap", "max_rap", "base_luck", "base_move", "base_jump", "desc"),
            .. Lacking(tables.Monsters.Where(monster => monster.GeneStatic == 0), "gene"),
            .. Lacking(tables.Monsters.Where(monster => monster.AdditionType != AdditionType.none || monster.AdditionNum != 0),
                "addition_explore", "addition_type", "addition_num", "addition_desc"),
            .. Lacking(tables.Monsters.Where(monster => fused.Contains(monster.Id)), "fusiongain"),
            .. Lacking(tables.Monsters.Where(monster => caught.Contains(monster.Id)), "battlecapture"),
            .. Lacking(tables.Monsters.Where(monster => sold.Contains(monster.Id)), "shoppurchase"),
            .. Lacking(tables.MonsterFusions, "result1"),
            .. Lacking(tables.MonsterGenes, "group", "prob", "able_type1", "able_val1", "grow_val1", "able_type2", "able_val2", "grow_val2",
                "able_type3", "able_val3", "grow_val3"),
            .. slots.SelectMany(slot => Lacking(grown.Where(gene => HasTarget(gene.OpenConditions[slot - 1].geneOpenType)), $"open_target{slot}")),
            .. slots.SelectMany(slot => Lacking(grown.Where(gene => Counts(gene.OpenConditions[slot - 1].geneOpenType)), $"open_num{slot}")),
        ];

        // Lists the kinds without a target, so a kind added to GeneOpenType is asked for one until
        // it is named here. Inside this method the name hides the HasTarget that takes a
        // QuestType.
        static bool HasTarget(GeneOpenType type) => type is not (GeneOpenType.SelfLevel or GeneOpenType.HaveMonsterQuantity);

        // Also a list of exceptions: SelfLevel needs only a number, ClearOrderStage only a target,
        // and a kind in neither list needs both.
        static bool Counts(GeneOpenType type) => type is not (GeneOpenType.ClearOrderStage or GeneOpenType.GetTargetMonster);
    }

    /// <summary>
    /// Growth is taken as a whole: an enemy with GrowHp 5 and GrowAtk 0 must write all four growth
    /// values, if only as 0. The same goes for drops, where a written drop calls for its number and
    /// its chance.
    /// </summary>
    private IEnumerable<string> FindLostOfEnemies(GameSettingContext tables)
    {
        // Compared with the picture id and not with the enemy's own id: an enemy that looks like a
        // player's hero must say its data_type.
        var heroes = SettingNotes.HeroesOfPlayers(tables).Select(hero => hero.Id).ToHashSet();
        // These are ids of enemies, as the stages name them for their helpers, and such an enemy
        // must write control.
        var helpers = tables.Stages.SelectMany(stage => stage.helping_hero).ToHashSet();
        return
        [
            .. Lacking(tables.Enemys, "name", "element", "forcetype", "dmg_type", "picid", "level", "hp", "atk", "output_power", "grow_output_power",
                "physical_def", "magic_def", "move", "jump", "atkskill", "rap", "max_rap"),
            .. Lacking(tables.Enemys.Where(enemy => enemy.GrowHp + enemy.GrowAtk > 0), "grow_hp", "grow_atk", "grow_physical_def", "grow_magic_def"),
            .. Lacking(tables.Enemys.Where(enemy => heroes.Contains(enemy.picId)), "data_type"),
            .. Lacking(tables.Enemys.Where(enemy => helpers.Contains(enemy.Id)), "control"),
            .. Lacking(tables.Enemys.Where(enemy => tables.ModelSettings.Find(enemy.picId) != null), "is3d"),
            .. Lacking(tables.Enemys.Where(enemy => enemy.dataType == EnemySetting.DataType.Monster && tables.Monsters.Find(enemy.picId) == null),
                "enemy_description"),
            .. Together(tables.Enemys, "drop", "dropnum", "dropprob"),
            .. Together(tables.Enemys, "drop_quest_itemid", "drop_quest_itemnum", "drop_quest_itemprob"),
            .. Lacking(tables.ModelSettings, "oy", "scale"),
        ];
    }

    /// <summary>
    /// Costs stand in groups, and a cost in use calls for the rest of its group. The equipment cost
    /// looks one row ahead: if row 6 has a cost above 0, row 5 must write one too. The last row has
    /// no row behind it, so the comparison with null is false and it is left alone.
    /// </summary>
    private IEnumerable<string> FindLostOfGrowth(GameSettingContext tables) =>
    [
        .. Lacking(tables.Exps, "ap_limit"),
        .. Lacking(tables.Exps.Where(exp => exp.Id > 1), "char_exp", "hero_exp", "monster_exp"),
        .. Lacking(tables.Exps.Where(exp => exp.StrengthenBadgeCostMoney != 0 || exp.StrengthenBadgeCostMaterial.Length > 0),
            "strengthen_badge_cost_material", "strengthen_badge_cost_money"),
        .. Lacking(tables.Exps.Where(exp => tables.Exps.Find(exp.Id + 1)?.StrengthenEquipCost > 0), "strengthen_equip_cost"),
        .. Lacking(tables.Exps.Where(exp => exp.MonsterSkillLvUpCost != 0 || exp.SkillFragReturn != 0),
            "monster_skill_lv_up_cost", "skill_frag_return", "unique_skill_frag_return"),
        .. Lacking(tables.Exps.Where(exp => exp.GeneLvUpMoneyCost != 0 || exp.GeneLvUpItemCost.Length > 0), "gene_lv_up_item_cost", "gene_lv_up_money_cost"),
        .. Lacking(tables.Exps.Where(exp => exp.Id <= MonsterDefine.MaxGeneSlot), "monster_gene_draw_money_cost"),
    ];

    /// <summary>
    /// The rules form a chain, so mending one lack can bring up the next: a line with only a voice
    /// is asked for its voice_pack, and once that is filled in, for a name.
    /// </summary>
    private IEnumerable<string> FindLostOfLines(GameSettingContext tables) =>
    [
        .. Lacking(tables.Dialog, "content"),
        .. Lacking(tables.Dialog.Where(line => line.VoicePack != ""), "name"),
        .. Lacking(tables.Dialog.Where(line => line.Voice != ""), "voice_pack"),
    ];
}
