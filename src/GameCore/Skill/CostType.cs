/*
 * Names how a skill is paid: a fixed cost, all RAP, or all RAP and AoyiPower.
 */
using System.Xml.Serialization;

namespace GameCore.SkillGameCore;

public enum CostType : byte
{
    [XmlEnum("固定")] Fixed = 0,
    [XmlEnum("RAP全消耗")] CostAllRAP = 1,
    [XmlEnum("RAP氣力全消耗")] CostAllRapAoyiPower = 2,
}
