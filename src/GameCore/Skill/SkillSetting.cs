using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.SkillGameCore;

[XmlSettingFile("skill.xml")]
public class SkillSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
