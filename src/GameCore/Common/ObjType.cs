/*
 * Names the kinds of target a special value can have, with the text that XML uses for each.
 */
using System.Xml.Serialization;

namespace GameCore;

public enum ObjType : ushort
{
    /// <summary>
    /// SpecialValueSetting leaves the slot of such a target empty.
    /// </summary>
    None = 0,

    [XmlEnum("道具")]
    Item = 1,

    [XmlEnum("英雄")]
    Hero = 2,

    [XmlEnum("任務")]
    Mission = 3,

    [XmlEnum("遊戲幣")]
    Money = 4,

    [XmlEnum("敵人")]
    Enemy = 5,
}
