/*
 * Holds one row of battle_ai.xml, which pairs a condition with an action; rows are keyed by their
 * group, so several can share it.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BattleGameCore;

[XmlSettingFile("battle_ai.xml")]
public class BattleAiSetting : IGroupingSettingEntry<uint>
{
    [XmlAttribute("group")]
    public uint Group;

    [XmlAttribute("cond_type")]
    public AiCondType CondType;

    [XmlAttribute("act_type")]
    public AiActType ActType;

    [XmlIgnore]
    public uint GroupKey => Group;

    /// <summary>
    /// A row without a group attribute keeps 0 and is reported as not valid.
    /// </summary>
    public bool OnLoadFinished() => Group != 0;

    public override string ToString() => $"[battle_ai#{Group}, Cond: {CondType}, Act: {ActType}]";
}
