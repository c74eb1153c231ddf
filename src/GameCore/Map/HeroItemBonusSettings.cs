using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

/// <summary>More of an event's item for taking a hero along.</summary>
[XmlSettingFile("hero_item_bonus.xml")]
public class HeroItemBonusSettings : IGroupingSettingEntry<uint>
{
    [XmlAttribute("hero_id")] public uint HeroId;
    [XmlAttribute("item_id")] public uint ItemId;
    [XmlAttribute("bonus_counts")] public uint BonusCount;

    [XmlIgnore]
    public uint GroupKey => HeroId;

    public bool OnLoadFinished() => HeroId != 0;
}
