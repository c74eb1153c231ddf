using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.ShopGameCore;

[XmlSettingFile("shop.xml")]
public class ShopSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
