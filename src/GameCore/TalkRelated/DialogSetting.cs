using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.TalkRelatedGameCore;

[XmlSettingFile("dialog_1.xml")]
[XmlSettingFile("dialog_2.xml")]
[XmlSettingFile("dialog_4.xml")]
[XmlSettingFile("dialog_3.xml")]
public class DialogSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
