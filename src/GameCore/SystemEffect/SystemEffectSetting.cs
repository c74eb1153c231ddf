/*
 * Describes one effect row of a group; as rows are grouped by GroupId, one period card can grant
 * several effects through its product's Parameter4.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.SystemEffectGameCore;

/// <summary>An effect that period cards grant through its group.</summary>
[XmlSettingFile("system_effect.xml")]
public class SystemEffectSetting : IGroupingSettingEntry<uint>
{
    [XmlAttribute("group_id")] public uint GroupId;
    [XmlAttribute("effect")] public SystemEffectType Effect;
    [XmlAttribute("integer_parameter")] public int IntegerParameter;
    [XmlAttribute("percent_parameter")] public float PercentParameter;

    [XmlIgnore]
    public uint GroupKey => GroupId;

    /// <summary>
    /// Rows of group 0 are refused, since 0 is what a missing group_id leaves.
    /// </summary>
    public bool OnLoadFinished() => GroupId != 0;
}
