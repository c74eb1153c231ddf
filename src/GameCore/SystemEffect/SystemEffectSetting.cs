using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.SystemEffectGameCore;

[XmlSettingFile("system_effect.xml")]
public class SystemEffectSetting : IGroupingSettingEntry<uint>
{
    [XmlAttribute("group_id")]
    public uint GroupId;

    [XmlIgnore]
    public uint GroupKey => GroupId;

    public bool OnLoadFinished() => true;
}
