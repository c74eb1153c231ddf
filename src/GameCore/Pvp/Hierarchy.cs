/*
 * The numeric order matters: CalcTotalHonor compares tiers with < to add up the lower ones.
 */
using System.Xml.Serialization;

namespace GameCore.PvpGameCore;

/// <summary>The tiers of the monster arena.</summary>
public enum Hierarchy : byte
{
    [XmlEnum("鐵")] Iron = 0,
    [XmlEnum("銅")] Copper = 1,
    [XmlEnum("銀")] Silver = 2,
    [XmlEnum("金")] Gold = 3,
    [XmlEnum("鑽")] Diamond = 4,
    [XmlEnum("傳說")] Legend = 5,
}
