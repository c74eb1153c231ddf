using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.HeroEquipsGameCore;

[XmlSettingFile("hero_equip_combine.xml")]
public class HeroEquipCombineSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
