/*
 * Names what a figure does; None marks an unused slot.
 */
using System.Xml.Serialization;

namespace GameCore.MapGameCore;

public enum NpcAction : byte
{
    None = 0,
    [XmlEnum("待機")] Wait = 1,
    [XmlEnum("移動")] Move = 2,
    [XmlEnum("特殊")] Special = 3,
}
