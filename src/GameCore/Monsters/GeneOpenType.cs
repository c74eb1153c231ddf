/*
 * XmlSerializer reads and writes these conditions by their XmlEnum text, and None by its own name,
 * so the texts must match the XML data exactly.
 */
using System.Xml.Serialization;

namespace GameCore.MonstersGameCore;

/// <summary>What opens a gene slot.</summary>
public enum GeneOpenType : byte
{
    None = 0,

    [XmlEnum("指定關卡通關")]
    ClearOrderStage = 1,

    [XmlEnum("魔獸餵食次數")]
    FeedMonster = 2,

    [XmlEnum("指定角色搭擋出戰")]
    WithTargetCharaLaunch = 3,

    [XmlEnum("魔獸擁有數量")]
    HaveMonsterQuantity = 4,

    [XmlEnum("獲得指定魔獸")]
    GetTargetMonster = 5,

    [XmlEnum("指定魔獸出戰")]
    TargetMonsterLaunch = 6,

    [XmlEnum("指定魔獸搭擋出戰")]
    WithTargetMonsterLaunch = 7,

    [XmlEnum("自身等級")]
    SelfLevel = 8,
}
