using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.DrawCardGameCore;

[XmlSettingFile("draw_card.xml")]
public class DrawCardSetting : IGroupingSettingEntry<uint>
{
    [XmlAttribute("group_id")]
    public uint GroupId;

    [XmlIgnore]
    public uint GroupKey => GroupId;

    public bool OnLoadFinished() => true;
}
