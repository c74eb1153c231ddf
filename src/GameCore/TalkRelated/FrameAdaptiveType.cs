using System.Xml.Serialization;

namespace GameCore.TalkRelatedGameCore;

/// <summary>The screen edge that a tutorial frame keeps its distance to.</summary>
public enum FrameAdaptiveType : byte
{
    None = 0,

    [XmlEnum("左")]
    Left = 1,

    [XmlEnum("左上")]
    LeftUp = 2,

    [XmlEnum("上")]
    Up = 3,

    [XmlEnum("右上")]
    RightUp = 4,

    [XmlEnum("右")]
    Right = 5,

    [XmlEnum("右下")]
    RightDown = 6,

    [XmlEnum("下")]
    Down = 7,

    [XmlEnum("左下")]
    LeftDown = 8,
}
