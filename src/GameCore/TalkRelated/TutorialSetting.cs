using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.TalkRelatedGameCore;

[XmlSettingFile("tutorial.xml")]
public class TutorialSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
