/*
 * Lists the sides that a TutorialSetting can give in its side and sd_side attributes.
 */
using System.Xml.Serialization;

namespace GameCore.TalkRelatedGameCore;

public enum SideType : byte
{
    [XmlEnum("無")]
    None = 0,

    [XmlEnum("上")]
    Up = 1,

    [XmlEnum("下")]
    Down = 2,

    [XmlEnum("左")]
    Left = 3,

    [XmlEnum("右")]
    Right = 4,
}
