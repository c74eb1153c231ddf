/*
 * Holds one row of battle_obj.xml, found by its id: how the object is drawn, whether its cell can
 * be entered and what kind of object it is. Attributes that a row leaves out keep the defaults of
 * their fields, which are empty texts, zeros and None.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BattleGameCore;

/// <summary>An object that stands on a cell of the battle map.</summary>
[XmlSettingFile("battle_obj.xml")]
public class BattleObjSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("name")] public string Name = "";
    [XmlAttribute("pic_folder")] public string PicFloder = "";
    [XmlAttribute("pic_name")] public string PicName = "";
    /// <summary>
    /// Written in the XML as "2D" or "3D", which cannot be C# names, hence the XmlEnum texts on the
    /// members.
    /// </summary>
    [XmlAttribute("pictype")] public ObjPicType PicType;
    [XmlAttribute("offsetx")] public float OffsetX;
    [XmlAttribute("offsety")] public float OffsetY;
    [XmlAttribute("alwayshow")] public Solution AlwaysShow;

    /// <summary>No: ground units cannot enter the cell until the object is broken.</summary>
    [XmlAttribute("cellpass")] public Solution CellPass;

    [XmlAttribute("objtype")] public BattleObjType ObjType;
    /// <summary>
    /// Kept as raw text; nothing in this class parses or checks it.
    /// </summary>
    [XmlAttribute("param")] public string Param = "";

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>
    /// Only the id is checked, so a row with no picture or type still passes.
    /// </summary>
    public bool OnLoadFinished() => Id != 0;

    public override string ToString() => $"[battle_obj#{Id} ]";

    public enum ObjPicType : byte
    {
        None = 0,
        [XmlEnum("2D")] Pic2D = 1,
        [XmlEnum("3D")] Pic3D = 2,
    }

    /// <summary>
    /// The Chinese texts are what the XML must contain; renaming a member is harmless to the data,
    /// changing its text is not.
    /// </summary>
    public enum BattleObjType : byte
    {
        None = 0,
        [XmlEnum("戰場格子")] EventCell = 1,
        [XmlEnum("蒐集任務")] CollectQuest = 2,
        [XmlEnum("寶箱")] Box = 3,
        [XmlEnum("一般物件")] FloorObj = 4,
    }
}
