/*
 * Holds one row of hero_status.xml: three skill ids and the figures from which UnitWorth.OfHero
 * works out a hero's stats. A grow column counts once per level above the first and is added to
 * its base column.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.HerosGameCore;

[XmlSettingFile("hero_status.xml")]
public class HeroStatusSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("atk_skill_id")]
    public uint ATKSkillId;

    [XmlAttribute("talent_skill_id")]
    public uint TalentSkillId;

    [XmlAttribute("tactics_skill_id")]
    public uint TacticsSkillId;

    [XmlAttribute("base_hp")]
    public float BaseHp;

    /// <summary>
    /// With BaseHp 100 and GrowHp 20, level 1 gives 100 and level 10 gives 20 * 9 + 100 = 280,
    /// before badges and equipment.
    /// </summary>
    [XmlAttribute("grow_hp")]
    public float GrowHp;

    [XmlAttribute("base_atk")]
    public float BaseAtk;

    [XmlAttribute("grow_atk")]
    public float GrowAtk;

    [XmlAttribute("base_physical_def")]
    public float BasePhysicalDef;

    [XmlAttribute("grow_physical_def")]
    public float GrowPhysicalDef;

    [XmlAttribute("base_magic_def")]
    public float BaseMagicDef;

    [XmlAttribute("grow_magic_def")]
    public float GrowMagicDef;

    /// <summary>
    /// Has no grow column: it enters UnitWorth.Crit unchanged by level, plus the crit of badges and
    /// equipment.
    /// </summary>
    [XmlAttribute("base_luck")]
    public float BaseLuck;

    [XmlAttribute("rap")]
    public float RAP;

    [XmlAttribute("max_rap")]
    public float MaxRAP;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => Id != 0;
}
