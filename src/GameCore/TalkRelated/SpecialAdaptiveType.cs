/*
 * Names the screens for a tutorial step's special_adaptive attribute; None has no Chinese text in
 * XML.
 */
using System.Xml.Serialization;

namespace GameCore.TalkRelatedGameCore;

public enum SpecialAdaptiveType : byte
{
    None = 0,

    [XmlEnum("主頁面")]
    Main = 1,

    [XmlEnum("戰鬥")]
    Battle = 2,

    [XmlEnum("整備")]
    Room = 3,

    [XmlEnum("時空錨點")]
    Secret = 4,
}
