using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BadgesGameCore;

[XmlSettingFile("badge.xml")]
public class BadgeSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
