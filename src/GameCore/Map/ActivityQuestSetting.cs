using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

[XmlSettingFile("activity_quest.xml")]
public class ActivityQuestSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
