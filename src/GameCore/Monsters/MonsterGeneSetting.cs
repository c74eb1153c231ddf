/*
 * Describes one monster gene row: three abilities, three opening conditions, and whether the gene
 * is of the level-up or the draw type. The numbered fields take the raw attributes, and
 * OnLoadFinished turns them into AbleObjs and OpenConditions, checking them on the way.
 * MonsterGenes indexes both lists with slot minus one, so they may be used only after loading and
 * their order matters.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MonstersGameCore;

[XmlSettingFile("monster_gene.xml")]
public class MonsterGeneSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("group")]
    public uint Group;

    /// <summary>
    /// Has to be above zero for a gene of the type Draw; other types may leave it out.
    /// </summary>
    [XmlAttribute("prob")]
    public int Prob;

    [XmlAttribute("type")]
    public GeneType geneType;

    [XmlAttribute("able_type1")]
    public GeneAbleType AbleType1;

    [XmlAttribute("able_val1")]
    public float AbleVal1;

    [XmlAttribute("grow_val1")]
    public float GrowVal1;

    [XmlAttribute("open_type1")]
    public GeneOpenType geneOpenType1;

    [XmlAttribute("open_target1")]
    public uint OpenTarget1;

    [XmlAttribute("open_num1")]
    public int OpenNum1;

    [XmlAttribute("able_type2")]
    public GeneAbleType AbleType2;

    [XmlAttribute("able_val2")]
    public float AbleVal2;

    [XmlAttribute("grow_val2")]
    public float GrowVal2;

    [XmlAttribute("open_type2")]
    public GeneOpenType geneOpenType2;

    [XmlAttribute("open_target2")]
    public uint OpenTarget2;

    [XmlAttribute("open_num2")]
    public int OpenNum2;

    [XmlAttribute("able_type3")]
    public GeneAbleType AbleType3;

    [XmlAttribute("able_val3")]
    public float AbleVal3;

    [XmlAttribute("grow_val3")]
    public float GrowVal3;

    [XmlAttribute("open_type3")]
    public GeneOpenType geneOpenType3;

    [XmlAttribute("open_target3")]
    public uint OpenTarget3;

    [XmlAttribute("open_num3")]
    public int OpenNum3;

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>The abilities of gene slots 1 to 3.</summary>
    [XmlIgnore]
    public IReadOnlyList<GeneAbleObj> AbleObjs { get; private set; } = [];

    /// <summary>What opens gene slots 1 to 3.</summary>
    [XmlIgnore]
    public IReadOnlyList<OpenCondition> OpenConditions { get; private set; } = [];

    /// <summary>
    /// An id of 0 gives false before anything is checked, while a row with an id but bad contents
    /// throws, so that faulty data shows up at load time.
    /// </summary>
    public bool OnLoadFinished()
    {
        if (Id == 0)
            return false;
        // An ability counts when either number is positive: a base of 0 with a growth of 2.5
        // stays, 0 with 0 goes.
        AbleObjs = [.. new GeneAbleObj[] { new(AbleType1, AbleVal1, GrowVal1), new(AbleType2, AbleVal2, GrowVal2), new(AbleType3, AbleVal3, GrowVal3) }
            .Where(able => able.AbleVal > 0 || able.GrowVal > 0)];
        // Strengthening reads AbleObjs by index without a bounds check and relies on this minimum.
        if (AbleObjs.Count < MonsterDefine.MaxGeneSlot)
            throw new ArgumentException($"able type count error (gene #{Id} needs able_val1 to able_val{MonsterDefine.MaxGeneSlot})");
        // Dropping the None entries moves later ones forward, so conditions must be filled in from
        // open_type1 on for an index to match its slot.
        OpenConditions = [.. new OpenCondition[] { new(geneOpenType1, OpenTarget1, OpenNum1), new(geneOpenType2, OpenTarget2, OpenNum2), new(geneOpenType3, OpenTarget3, OpenNum3) }
            .Where(condition => condition.geneOpenType != GeneOpenType.None)];
        // Only LvUp genes must state a condition per slot. For others a missing condition is
        // allowed, and strengthening treats such a slot as free to open.
        if (geneType == GeneType.LvUp && OpenConditions.Count < MonsterDefine.MaxGeneSlot)
            throw new ArgumentException($"OpenConditions count error (gene #{Id} needs open_type1 to open_type{MonsterDefine.MaxGeneSlot})");
        if (geneType == GeneType.Draw && Prob <= 0)
            throw new ArgumentException($"[MonsterGene #{Id} 類型是洗鍊但是卻沒有填機率 (a gene of the type Draw needs a prob)");
        return true;
    }

    public override string ToString() => $"[MonsterGene #{Id} {new { }}]";

    /// <summary>The ability of a slot: its value at gene level 0 and the growth per gene level.</summary>
    public record GeneAbleObj(GeneAbleType AbleType, float AbleVal, float GrowVal)
    {
        /// <summary>
        /// Linear growth: a base of 10 and a growth of 2.5 give 20 at level 4.
        /// </summary>
        public float GetValue(int geneLevel) => AbleVal + GrowVal * geneLevel;
    }

    /// <summary>
    /// The meaning of Target follows the type: a stage id for ClearOrderStage, a monster's setting
    /// id for GetTargetMonster. Num is the progress to reach where the type counts something.
    /// </summary>
    public record OpenCondition(GeneOpenType geneOpenType, uint Target, int Num);

    /// <summary>
    /// How the gene is obtained; not the same as MonsterGeneData.GeneType, which names a stat.
    /// </summary>
    public enum GeneType : byte
    {
        [XmlEnum("升級")]
        LvUp = 0,

        [XmlEnum("洗鍊")]
        Draw = 1,
    }

    /// <summary>
    /// MonsterGenes.GetGeneType maps HP, attack and the two defences, flat or percent, to a stored
    /// gene type. Power, RapMax and Crit have none.
    /// </summary>
    public enum GeneAbleType : byte
    {
        [XmlEnum("HP")]
        Hp = 0,

        [XmlEnum("攻擊力")]
        Atk = 1,

        [XmlEnum("輸出")]
        Power = 2,

        [XmlEnum("物防")]
        PDef = 3,

        [XmlEnum("魔防")]
        MDef = 4,

        [XmlEnum("最大RAP")]
        RapMax = 5,

        [XmlEnum("HP百分比")]
        HpPercent = 6,

        [XmlEnum("攻擊力百分比")]
        AtkPercent = 7,

        [XmlEnum("輸出百分比")]
        PowerPercent = 8,

        [XmlEnum("物防百分比")]
        PDefPercent = 9,

        [XmlEnum("魔防百分比")]
        MDefPercent = 10,

        [XmlEnum("爆擊率")]
        Crit = 11,
    }
}
