/*
 * Sorts items into kinds; the XmlEnum texts are the values that item.xml uses, so they must match
 * the file exactly.
 */
using System.Xml.Serialization;

namespace GameCore.ItemsGameCore;

public enum ItemType : byte
{
    None = 0,

    [XmlEnum("道具")]
    NormalItem = 1,

    [XmlEnum("裝備")]
    Equip = 2,

    [XmlEnum("裝備素材")]
    EquipMaterial = 3,

    [XmlEnum("徽章")]
    Badge = 4,

    [XmlEnum("碎片")]
    Frag = 5,

    [XmlEnum("任務道具")]
    QuestItem = 6,

    [XmlEnum("地下城專屬")]
    DungeonItem = 7,
}
