/*
 * Describes one state of buff.xml: its stacking group, its display, and its numeric effect as a
 * scale, an addition or a conversion between attributes. The flags come as Solution values, and
 * the derived properties turn them into bools.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.SkillGameCore;

/// <summary>A state that a unit can be in. Of the states of one type and group, the one of the lower weight stays.</summary>
[XmlSettingFile("buff.xml")]
public class BuffSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    /// <summary>
    /// Works together with Buff_type and Weights: states compete only when both type and group
    /// match.
    /// </summary>
    [XmlAttribute("group")] public uint Group;
    [XmlAttribute("weights")] public uint Weights;
    [XmlAttribute("name")] public string Name = "";
    [XmlAttribute("skill_pic_id")] public uint SkillPicID;
    [XmlAttribute("atlas")] public string Atlas = "";
    [XmlAttribute("icon")] public string Icon = "";
    [XmlAttribute("battle_hide")] public Solution Battle_hide;
    [XmlAttribute("debuff")] public Solution Debuff;
    [XmlAttribute("buff_type")] public BuffType Buff_type;
    [XmlAttribute("buff_scale")] public float BuffScale;
    [XmlAttribute("buff_add")] public float BuffAdd;
    /// <summary>
    /// This and the next three fields form one conversion: the source attribute and its ratio, then
    /// the destination and its ratio.
    /// </summary>
    [XmlAttribute("able_convert_from")] public AbleConvertFrom ableConvertFrom;
    [XmlAttribute("able_convert_ratio_from")] public float ableConvertRatioFrom;
    [XmlAttribute("able_convert_to")] public AbleConvertTo ableConvertTo;
    [XmlAttribute("able_convert_ratio_to")] public float ableConvertRatioTo;
    [XmlAttribute("comment")] public string Comment = "";

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>
    /// Inverts the column, which says whether to hide the state.
    /// </summary>
    [XmlIgnore]
    public bool IsBattleShow => Battle_hide == Solution.NO;

    [XmlIgnore]
    public bool IsDebuff => Debuff == Solution.YES;

    /// <summary>
    /// Returns false for a row with id 0, which thus can't serve as a real state.
    /// </summary>
    public bool OnLoadFinished() => Id != 0;

    public override string ToString() => $"[Buff#{Id} ]";
}
