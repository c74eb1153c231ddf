using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.HerosGameCore;

[XmlSettingFile("hero.xml")]
public class HeroSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
