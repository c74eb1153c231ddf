/*
 * Tells whether a badge title is a prefix or a suffix.
 */
using System.Xml.Serialization;

namespace GameCore.BadgesGameCore;

public enum BadgeTitleType : byte
{
    [XmlEnum("前綴")]
    Prefix = 0,

    [XmlEnum("後綴")]
    Suffix = 1,
}
