/*
 * Holds one row of exp.xml per level, with the experience that reaching the level takes and the
 * costs that apply at it. LevelUp fetches the row of the current level plus one and reads the need
 * from it through a delegate, so the row of level 5 decides the step from 4 to 5.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore;

/// <summary>What a level needs and what growing at that level costs; the key is the level.</summary>
[XmlSettingFile("exp.xml")]
public class ExpSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    // Experience is counted from the level below.
    [XmlAttribute("char_exp")]
    public long CharExp;

    /// <summary>0: heroes cannot reach this level.</summary>
    [XmlAttribute("hero_exp")]
    public uint HeroExp;

    [XmlAttribute("ap_limit")]
    public int ApLimit;

    [XmlAttribute("guildquest_accept_limit")]
    public int GuildQuestAcceptLimit;

    /// <summary>
    /// Starts as an empty array, so readers need no null check when the column was never set.
    /// </summary>
    [XmlAttribute("strengthen_badge_cost_material")]
    public uint[] StrengthenBadgeCostMaterial = [];

    [XmlAttribute("strengthen_badge_cost_money")]
    public uint StrengthenBadgeCostMoney;

    [XmlAttribute("monster_exp")]
    public uint MonsterExp;

    [XmlAttribute("strengthen_equip_cost")]
    public uint StrengthenEquipCost;

    [XmlAttribute("monster_skill_lv_up_cost")]
    public uint MonsterSkillLvUpCost;

    [XmlAttribute("skill_frag_return")]
    public uint SkillFragReturn;

    [XmlAttribute("unique_skill_frag_return")]
    public uint UniqueSkillFragReturn;

    [XmlAttribute("gene_lv_up_item_cost")]
    public uint[] GeneLvUpItemCost = [];

    [XmlAttribute("gene_lv_up_money_cost")]
    public uint GeneLvUpMoneyCost;

    [XmlAttribute("monster_gene_draw_money_cost")]
    public uint MonsterGeneDrawMoneyCost;

    /// <summary>
    /// LevelUp.GetHighestLevel can fall back on the number of rows, which matches the highest level
    /// only if the ids run from 1 without gaps.
    /// </summary>
    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => Id != 0;
}
