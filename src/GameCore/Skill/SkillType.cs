/*
 * Tells passive, active and territory skills apart; the rule on damage against Player concerns
 * ACTIVE only.
 */
using System.Xml.Serialization;

namespace GameCore.SkillGameCore;

public enum SkillType : byte
{
    [XmlEnum("特性")] PASSIVE = 0,
    [XmlEnum("主動")] ACTIVE = 1,
    [XmlEnum("領域")] Territory = 2,
}
