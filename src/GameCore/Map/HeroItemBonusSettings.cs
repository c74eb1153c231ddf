using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

[XmlSettingFile("hero_item_bonus.xml")]
public class HeroItemBonusSettings : IGroupingSettingEntry<uint>
{
    [XmlAttribute("hero_id")]
    public uint HeroId;

    [XmlIgnore]
    public uint GroupKey => HeroId;

    public bool OnLoadFinished() => true;
}
