using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

[XmlSettingFile("activity_shop_set.xml")]
public class ActivityShopSetSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
