/*
 * Maps one row of badge_main_able.xml to a main ability and its values for strengthening levels 0
 * to 12. OnLoadFinished gathers the thirteen value columns into ValueList, so that a reader can
 * index by level. BadgeRules.Create draws one of these rows at random and takes only the ability
 * type from it.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BadgesGameCore;

[XmlSettingFile("badge_main_able.xml")]
public class BadgeMainAbleSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("able_type")]
    public AbleType ableType;

    [XmlAttribute("init_value")]
    public float InitValue;

    [XmlAttribute("value1")]
    public float Value1;

    [XmlAttribute("value2")]
    public float Value2;

    [XmlAttribute("value3")]
    public float Value3;

    [XmlAttribute("value4")]
    public float Value4;

    [XmlAttribute("value5")]
    public float Value5;

    [XmlAttribute("value6")]
    public float Value6;

    [XmlAttribute("value7")]
    public float Value7;

    [XmlAttribute("value8")]
    public float Value8;

    [XmlAttribute("value9")]
    public float Value9;

    [XmlAttribute("value10")]
    public float Value10;

    [XmlAttribute("value11")]
    public float Value11;

    [XmlAttribute("value12")]
    public float Value12;

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>The ability's value by strengthening level, from level 0.</summary>
    [XmlIgnore]
    public IReadOnlyList<float> ValueList { get; private set; } = [];

    public bool OnLoadFinished()
    {
        if (Id == 0)
            return false;
        // The order matters, because the position is the level: InitValue sits at 0 and Value12 at
        // 12. There is no entry for a level above 12, so indexing with one throws.
        ValueList = [InitValue, Value1, Value2, Value3, Value4, Value5, Value6, Value7, Value8, Value9, Value10, Value11, Value12];
        return true;
    }

    public override string ToString() => $"[Item#{Id} {new { }}]";

    public enum AbleType : byte
    {
        [XmlEnum("HP")]
        Hp = 0,

        [XmlEnum("攻擊")]
        Atk = 1,

        [XmlEnum("物防")]
        PhysicalDef = 2,

        [XmlEnum("魔防")]
        MagicDef = 3,
    }
}
