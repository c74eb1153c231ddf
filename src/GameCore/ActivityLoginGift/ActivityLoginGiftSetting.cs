using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.ActivityLoginGiftGameCore;

[XmlSettingFile("activity_login_gift.xml")]
public class ActivityLoginGiftSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
