using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BadgesGameCore;

[XmlSettingFile("badge_main_able.xml")]
public class BadgeMainAbleSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
