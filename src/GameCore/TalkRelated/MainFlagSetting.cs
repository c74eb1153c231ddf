using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.TalkRelatedGameCore;

[XmlSettingFile("main_flag.xml")]
public class MainFlagSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
