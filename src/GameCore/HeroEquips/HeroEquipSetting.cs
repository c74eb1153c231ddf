/*
 * Each row describes one piece of equipment: its slot and type, what unlocks it, what
 * strengthening uses up and the values it adds. OnLoadFinished must run after the attributes are
 * read, because it turns the raw Material array into the material object that HeroEquipRules.Quote
 * prices from.
 */
using System.Xml.Serialization;
using GameCore.ItemsGameCore;
using Norv.Settings;

namespace GameCore.HeroEquipsGameCore;

[XmlSettingFile("hero_equip.xml")]
public class HeroEquipSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("name")]
    public string EquipName = "";

    [XmlAttribute("item_id")]
    public uint ItemId;

    [XmlAttribute("equip_class")]
    public EquipClass EquipClass;

    [XmlAttribute("equip_type")]
    public EquipType EquipType;

    [XmlAttribute("rarity")]
    public ItemRarity Rarity;

    [XmlAttribute("pic_name")]
    public string PicName = "";

    [XmlAttribute("pre_level")]
    public int PreLevel;

    /// <summary>
    /// The id of the piece that must first reach its own UpLimit; 0 means that none is needed.
    /// </summary>
    [XmlAttribute("pre_equip")]
    public int PreEquip;

    [XmlAttribute("unlockcond")]
    public UnlockCondition UnlockCondition;

    /// <summary>
    /// Read according to UnlockCondition: an item id for CostItem, a hero level for HeroLV, a stage
    /// id for Stage_Clear.
    /// </summary>
    [XmlAttribute("condparam1")]
    public int CondParam1;

    /// <summary>
    /// HeroEquipRules reads this only for CostItem, as the amount of the item.
    /// </summary>
    [XmlAttribute("condparam2")]
    public int CondParam2;

    /// <summary>
    /// The item id comes first, then the amount; OnLoadFinished ignores further elements.
    /// </summary>
    [XmlAttribute("material")]
    public uint[] Material = [];

    /// <summary>
    /// The step at which HeroEquipRules.Strengthen refuses to go on.
    /// </summary>
    [XmlAttribute("uplimit")]
    public int UpLimit;

    [XmlAttribute("add_hp")]
    public float AddHp;

    [XmlAttribute("hp_growth")]
    public float HpGrowth;

    [XmlAttribute("add_Mp")]
    public float AddMp;

    [XmlAttribute("add_atk")]
    public float AddAtk;

    [XmlAttribute("atk_growth")]
    public float AtkGrowth;

    [XmlAttribute("add_power")]
    public float AddPower;

    [XmlAttribute("power_growth")]
    public float PowerGrowth;

    [XmlAttribute("add_physical_def")]
    public float AddPhysicalDef;

    [XmlAttribute("pdef_growth")]
    public float PhysicalDefGrowth;

    [XmlAttribute("add_magic_def")]
    public float AddMagicDef;

    [XmlAttribute("mdef_growth")]
    public float MagicDefGrowth;

    [XmlAttribute("add_luck")]
    public float AddLuck;

    [XmlAttribute("luck_growth")]
    public float LuckGrowth;

    [XmlAttribute("add_move")]
    public int AddMove;

    [XmlAttribute("add_jump")]
    public int AddJump;

    [XmlAttribute("add_skill")]
    public int AddSkill;

    [XmlAttribute("get_stage")]
    public uint[] GetStages = [];

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>What strengthening uses up, read from the column of the same name.</summary>
    [XmlIgnore]
    public Material material { get; private set; } = new();

    public bool OnLoadFinished()
    {
        // A row without an id or item id returns false, whereas an empty name throws.
        if (Id == 0 || ItemId == 0)
            return false;
        if (string.IsNullOrEmpty(EquipName))
            throw new ArgumentException($"{this}.{nameof(EquipName)} is empty.");
        // The values 12 and 3 give item 12 with a count of 3, and 12 alone gives a count of 0. An
        // empty array leaves both fields at 0.
        if (Material is { Length: > 0 })
            material = new Material { SettingId = Material[0], Count = Material.ElementAtOrDefault(1) };
        return true;
    }

    public override string ToString() => $"[Item#{Id} {new { EquipName }}]";
}
