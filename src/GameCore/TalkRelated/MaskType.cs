/*
 * Lists the masks a tutorial step can have; the XML uses the Chinese texts.
 */
using System.Xml.Serialization;

namespace GameCore.TalkRelatedGameCore;

public enum MaskType : byte
{
    [XmlEnum("無")]
    None = 0,

    [XmlEnum("透明")]
    NoAlpha = 1,

    [XmlEnum("半透明")]
    HalfAlpha = 2,
}
