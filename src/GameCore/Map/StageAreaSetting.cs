using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

/// <summary>A point of the world map, with a list of stages or a village behind it.</summary>
[XmlSettingFile("stage_area.xml")]
public class StageAreaSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("show")] public bool Show;
    [XmlAttribute("area_type")] public AreaType AreaType;
    [XmlAttribute("village_id")] public uint VillageID;

    /// <summary>The step of the story that opens the point.</summary>
    [XmlAttribute("mainflag_id")] public uint MainFlagID;

    /// <summary>The group of event points that must all be passed.</summary>
    [XmlAttribute("eventpoint_id")] public uint EventPointID;
    [XmlAttribute("point_pic")] public string PointPic = "";
    [XmlAttribute("position_x")] public float PositionX;
    [XmlAttribute("position_y")] public float PositionY;
    [XmlAttribute("position_z")] public float PositionZ;
    [XmlAttribute("rotation_x")] public float RotationX;
    [XmlAttribute("link_id1")] public uint LinkId1;
    [XmlAttribute("link_id2")] public uint LinkId2;
    [XmlAttribute("link_id3")] public uint LinkId3;
    [XmlAttribute("link_id4")] public uint LinkId4;
    [XmlAttribute("stage_area_tittle_pic")] public string StageAreaTittlePic = "";
    [XmlAttribute("stage_area_word")] public string StageAreaWord = "";
    [XmlAttribute("map")] public string Map = "";
    [XmlAttribute("section")] public uint Section;
    [XmlAttribute("name")] public string Name = "";
    [XmlAttribute("stage_area_pic")] public string StageAreaPic = "";

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>The neighbours on the world map.</summary>
    [XmlIgnore]
    public IReadOnlyList<uint> AllLinkIds { get; private set; } = [];

    public bool OnLoadFinished()
    {
        AllLinkIds = [.. new[] { LinkId1, LinkId2, LinkId3, LinkId4 }.Where(id => id != 0)];
        return Id != 0;
    }
}
