using System.Xml.Serialization;

namespace GameCore.PvpGameCore;

/// <summary>The steps of a tier. The ranked top belongs to the highest tier only.</summary>
public enum SubHierarchy : byte
{
    [XmlEnum("V")] V = 0,
    [XmlEnum("IV")] IV = 1,
    [XmlEnum("III")] III = 2,
    [XmlEnum("II")] II = 3,
    [XmlEnum("I")] I = 4,
    [XmlEnum("排名")] Rank = 5,
}
