using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

[XmlSettingFile("event_point.xml")]
public class EventPointSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
