using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.ItemsGameCore;

[XmlSettingFile("item.xml")]
public class ItemSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}
