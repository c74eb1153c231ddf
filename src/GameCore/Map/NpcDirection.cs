/*
 * Tells which side a figure faces; Left is the default.
 */
using System.Xml.Serialization;

namespace GameCore.MapGameCore;

public enum NpcDirection : byte
{
    [XmlEnum("左")] Left = 0,
    [XmlEnum("右")] Right = 1,
}
