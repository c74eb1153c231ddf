/*
 * Describes one dungeon as a row of dungeon.xml, with its floors as nested elements. Rows are
 * indexed by Id, and the load check refuses only Id 0.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

/// <summary>A run of floors that the same party fights one after the other.</summary>
[XmlSettingFile("dungeon.xml")]
public class DungeonSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("name")] public string Name = "";
    [XmlAttribute("pic")] public string Pic = "";
    [XmlAttribute("background")] public string Background = "";
    [XmlAttribute("clearanim")] public string ClearAnim = "";
    [XmlAttribute("open")] public Solution Open;

    /// <summary>The stage that opens the dungeon.</summary>
    [XmlAttribute("need_stageid")] public uint NeedStageId;
    /// <summary>
    /// The attribute name has to match the file, spelling included; a corrected one would leave the
    /// text empty.
    /// </summary>
    [XmlAttribute("difficuly_text")] public string DiffText = "";
    [XmlAttribute("first_bonus")] public uint FirstBonus;
    [XmlAttribute("comment")] public string Comment = "";
    /// <summary>
    /// Each floordata element adds one entry, in file order; without any the array stays empty.
    /// </summary>
    [XmlElement("floordata")] public FloorData[] DungeonFloorDatas = [];

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => Id != 0;

    public override string ToString() => $"[dungeon#{Id} ]";
}
