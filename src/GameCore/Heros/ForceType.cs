/*
 * Tells army from air; XML data uses the XmlEnum texts.
 */
using System.Xml.Serialization;

namespace GameCore.HerosGameCore;

public enum ForceType : byte
{
    [XmlEnum("陸軍")]
    Army = 0,

    [XmlEnum("空軍")]
    Air = 1,
}
