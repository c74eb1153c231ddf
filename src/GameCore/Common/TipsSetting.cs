using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore;

[XmlSettingFile("tips.xml")]
public class TipsSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
