using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.HeroEquipsGameCore;

[XmlSettingFile("hero_equip.xml")]
public class HeroEquipSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
