/*
 * Holds a village's settings and prepares them for use after loading. The layers arrive as arrays
 * of text, and OnLoadFinished has PicData.Parse turn each into a list of pictures with places; the
 * same step makes every figure build its actions. Until it has run, the lists ending in Datas are
 * empty, so read them only from a loaded entry.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

/// <summary>A village: its layered backgrounds and the people who walk in it.</summary>
[XmlSettingFile("village.xml")]
public class VillageSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("name")] public string VillageName = "";

    /// <summary>The stage that opens the village.</summary>
    [XmlAttribute("pre_stage")] public uint PreStage;
    [XmlAttribute("folder")] public string Folder = "";

    /// <summary>From the farthest layer to the nearest: each picture with its place, joined by "#".</summary>
    [XmlAttribute("sky")] public string[] Skys = [];
    [XmlAttribute("sky_move_scale")] public float SkyMoveScale;
    [XmlAttribute("bg")] public string[] BGs = [];
    [XmlAttribute("bg_move_scale")] public float BGMoveScale;
    [XmlAttribute("long_shot1")] public string[] LongShot1s = [];
    [XmlAttribute("long_shot1_move_scale")] public float LongShot1MoveScale;
    [XmlAttribute("long_shot2")] public string[] LongShot2s = [];
    [XmlAttribute("long_shot2_move_scale")] public float LongShot2MoveScale;
    /// <summary>
    /// Unlike the other layers, the road and the medium shot have no move scale.
    /// </summary>
    [XmlAttribute("road")] public string[] Roads = [];
    [XmlAttribute("medium_shot")] public string[] MediumShots = [];
    [XmlAttribute("close_shot")] public string[] CloseShots = [];
    [XmlAttribute("close_shot_move_scale")] public float CloseShotMoveScale;
    /// <summary>
    /// Each figure is an npc_var element directly under the village, with no element around the
    /// group.
    /// </summary>
    [XmlElement("npc_var")] public NpcObj[] NpcObjs = [];

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>
    /// Has one entry for each text in Skys, in the same order.
    /// </summary>
    [XmlIgnore]
    public IReadOnlyList<PicData> SkyDatas { get; private set; } = [];

    [XmlIgnore]
    public IReadOnlyList<PicData> BGDatas { get; private set; } = [];

    [XmlIgnore]
    public IReadOnlyList<PicData> LongShot1Datas { get; private set; } = [];

    [XmlIgnore]
    public IReadOnlyList<PicData> LongShot2Datas { get; private set; } = [];

    [XmlIgnore]
    public IReadOnlyList<PicData> RoadDatas { get; private set; } = [];

    [XmlIgnore]
    public IReadOnlyList<PicData> MediumShotDatas { get; private set; } = [];

    [XmlIgnore]
    public IReadOnlyList<PicData> CloseShotDatas { get; private set; } = [];

    public bool OnLoadFinished()
    {
        // "hill#3#2" becomes the picture hill at 3, 2; "hill" alone is placed at 0, 0.
        SkyDatas = [.. Skys.Select(PicData.Parse)];
        BGDatas = [.. BGs.Select(PicData.Parse)];
        LongShot1Datas = [.. LongShot1s.Select(PicData.Parse)];
        LongShot2Datas = [.. LongShot2s.Select(PicData.Parse)];
        RoadDatas = [.. Roads.Select(PicData.Parse)];
        MediumShotDatas = [.. MediumShots.Select(PicData.Parse)];
        CloseShotDatas = [.. CloseShots.Select(PicData.Parse)];
        // The figures are plain nested objects, so their actions are built from here; without this
        // loop their ActionDatas would stay empty.
        foreach (var npc in NpcObjs)
            npc.CheckActionData();
        // The id is judged last, so the lists are filled even when the answer is false.
        return Id != 0;
    }

    public override string ToString() => $"[stage#{Id} ]";
}
