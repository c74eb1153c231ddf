using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.TalkRelatedGameCore;

[XmlSettingFile("review.xml")]
public class ReviewSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
