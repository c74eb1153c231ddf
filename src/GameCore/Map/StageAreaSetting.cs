using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

[XmlSettingFile("stage_area.xml")]
public class StageAreaSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("village_id")]
    public uint VillageID;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => Id != 0;
}
