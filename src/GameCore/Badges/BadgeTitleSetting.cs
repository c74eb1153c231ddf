using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BadgesGameCore;

[XmlSettingFile("badge_title.xml")]
public class BadgeTitleSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
