/*
 * Says whether the prefix, the suffix or neither title has priority.
 */
using System.Xml.Serialization;

namespace GameCore.BadgesGameCore;

public enum TitlePriority : byte
{
    [XmlEnum("無")]
    None = 0,

    [XmlEnum("前綴")]
    Prefix = 1,

    [XmlEnum("後綴")]
    Suffix = 2,
}
