using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

[XmlSettingFile("event_point.xml")]
public class EventPointSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("groupid")]
    public uint GroupId;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => Id != 0;

    public override string ToString() => $"[eventpoint#{Id} ]";
}
