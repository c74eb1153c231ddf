using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MultiQuestGroupGameCore;

[XmlSettingFile("multi_quest_group.xml")]
public class MultiQuestGroupSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
