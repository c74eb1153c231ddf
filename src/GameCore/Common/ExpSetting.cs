using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore;

[XmlSettingFile("exp.xml")]
public class ExpSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
