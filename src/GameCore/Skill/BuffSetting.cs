using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.SkillGameCore;

[XmlSettingFile("buff.xml")]
public class BuffSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
