using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.IAPGameCore;

[XmlSettingFile("iap.xml")]
public class IAPSetting : IGroupingSettingEntry<uint>
{
    [XmlAttribute("group_id")]
    public uint GroupId;

    [XmlIgnore]
    public uint GroupKey => GroupId;

    public bool OnLoadFinished() => true;
}
