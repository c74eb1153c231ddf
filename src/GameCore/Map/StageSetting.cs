using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

[XmlSettingFile("stage.xml")]
public class StageSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("stage_area_id")]
    public uint StageAreaId;

    [XmlAttribute("stage_type")]
    public StageType StageType;

    [XmlAttribute("chapter")]
    public int Chapter;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => Id != 0;

    public override string ToString() => $"[stage#{Id} ]";
}
