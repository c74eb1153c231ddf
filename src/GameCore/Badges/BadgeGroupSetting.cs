using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BadgesGameCore;

[XmlSettingFile("badge_group.xml")]
public class BadgeGroupSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
