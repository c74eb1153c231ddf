using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore;

[XmlSettingFile("special_value.xml")]
public class SpecialValueSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
