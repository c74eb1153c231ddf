using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.QuestsGameCore;

[XmlSettingFile("quest.xml")]
public class QuestSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("classification")]
    public QuestPlace QuestPlace;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => Id != 0;
}
