/*
 * Names a skill's element; FollowAttacker is no element itself but, by its label, stands for the
 * caster's.
 */
using System.Xml.Serialization;

namespace GameCore.SkillGameCore;

public enum SkillElement : byte
{
    [XmlEnum("無")] None = 0,
    [XmlEnum("地")] Earth = 1,
    [XmlEnum("水")] Water = 2,
    [XmlEnum("火")] Fire = 3,
    [XmlEnum("風")] Air = 4,
    [XmlEnum("光")] Light = 5,
    [XmlEnum("闇")] Dark = 6,
    [XmlEnum("隨施法者")] FollowAttacker = 255,
}
