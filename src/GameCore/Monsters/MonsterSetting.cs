/*
 * Describes one monster kind, as a row of monster.xml read into public fields. Once the fields are
 * filled, OnLoadFinished checks the row and turns the four raw random-skill columns into
 * AllRandomSkills, which stays empty until then. Code that picks skills for a new monster can read
 * that list, where ids, levels and chances already have their proper types.
 */
using System.Xml.Serialization;
using GameCore.HerosGameCore;
using Norv.Settings;

namespace GameCore.MonstersGameCore;

[XmlSettingFile("monster.xml")]
public class MonsterSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("sort_num")]
    public uint SortNum;

    [XmlAttribute("name")]
    public string Name = "";

    [XmlAttribute("rare")]
    public MonsterRare Rare;

    [XmlAttribute("element")]
    public MonsterElement Element;

    [XmlAttribute("race")]
    public Race Race;

    [XmlAttribute("forcetype")]
    public ForceType Forcetype;

    [XmlAttribute("dmg_type")]
    public DamageType DmgType;

    [XmlAttribute("ai_group_id")]
    public uint AiGroupId;

    [XmlAttribute("eventlimited")]
    public Solution EventLimited;

    [XmlAttribute("shoppurchase")]
    public Solution ShopPurchase;

    [XmlAttribute("fusiongain")]
    public Solution FusionGain;

    [XmlAttribute("battlecapture")]
    public Solution BattleCapture;

    [XmlAttribute("atkskill")]
    public uint AtkSkill;

    /// <summary>
    /// Holds a skill id, a level and a chance, in that order, as do the three columns after it. The
    /// chance is a fraction of one.
    /// </summary>
    [XmlAttribute("random_skill1")]
    public float[] RandomSkill1 = [];

    [XmlAttribute("random_skill2")]
    public float[] RandomSkill2 = [];

    [XmlAttribute("random_skill3")]
    public float[] RandomSkill3 = [];

    [XmlAttribute("random_skill4")]
    public float[] RandomSkill4 = [];

    [XmlAttribute("base_hp")]
    public float BaseHp;

    [XmlAttribute("grow_hp")]
    public float GrowHp;

    [XmlAttribute("base_atk")]
    public float BaseAtk;

    [XmlAttribute("grow_atk")]
    public float GrowAtk;

    [XmlAttribute("output_power")]
    public float OutputPower;

    [XmlAttribute("grow_output_power")]
    public float GrowOutputPower;

    [XmlAttribute("base_physical_def")]
    public float BasePhysicalDef;

    [XmlAttribute("grow_physical_def")]
    public float GrowPhysicalDef;

    [XmlAttribute("base_magic_def")]
    public float BaseMagicDef;

    [XmlAttribute("grow_magic_def")]
    public float GrowMagicDef;

    [XmlAttribute("rap")]
    public int BaseRAP;

    [XmlAttribute("max_rap")]
    public int MaxRAP;

    [XmlAttribute("base_luck")]
    public float BaseLuck;

    [XmlAttribute("base_move")]
    public int BaseMove;

    [XmlAttribute("base_jump")]
    public int BaseJump;

    [XmlAttribute("desc")]
    public string Desc = "";

    [XmlAttribute("addition_explore")]
    public ExploreAddition AdditionExplore;

    [XmlAttribute("addition_type")]
    public AdditionType AdditionType;

    [XmlAttribute("addition_item")]
    public uint AdditionItem;

    [XmlAttribute("addition_num")]
    public int AdditionNum;

    [XmlAttribute("addition_desc")]
    public string AdditionDesc = "";

    [XmlAttribute("gene")]
    public uint[] Gene = [];

    [XmlAttribute("gene_static")]
    public uint GeneStatic;

    [XmlIgnore]
    public uint Index => Id;

    [XmlIgnore]
    public IReadOnlyList<RandomSkillObj> AllRandomSkills { get; private set; } = [];

    /// <summary>
    /// Returns false for id 0 before any check, so such a row neither throws nor gets its skill
    /// list. Other rows either pass both checks or throw.
    /// </summary>
    public bool OnLoadFinished()
    {
        if (Id == 0)
            return false;
        if (string.IsNullOrEmpty(Name))
            throw new ArgumentException($"{this}.{nameof(Name)} is empty.");
        // Only the TargetItem kind needs an item here; for other kinds an AdditionItem of 0 is
        // accepted.
        if (AdditionType == AdditionType.TargetItem && AdditionItem == 0)
            throw new ArgumentException($"{this}.{nameof(AdditionItem)} is Error.");
        // A column that is null or has fewer than three values is skipped, so a position in the
        // list need not match the column number, and values past the third are ignored. A column
        // of 12, 1, 0.25 becomes skill 12, level 1, chance 250. The casts cut off fractions
        // instead of rounding.
        AllRandomSkills = [.. new[] { RandomSkill1, RandomSkill2, RandomSkill3, RandomSkill4 }
            .Where(column => column is { Length: >= 3 })
            .Select(column => new RandomSkillObj((uint)column[0], (int)column[1], (int)(column[2] * 1000f)))];
        return true;
    }

    /// <summary>
    /// Load errors start with this text, so it names the row by id as well as by name, which may be
    /// the very thing that is missing.
    /// </summary>
    public override string ToString() => $"[Monster#{Id} {new { Name, Element }}]";
}
