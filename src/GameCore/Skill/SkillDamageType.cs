/*
 * Tells physical from magic damage, None being the default.
 */
using System.Xml.Serialization;

namespace GameCore.SkillGameCore;

public enum SkillDamageType : byte
{
    [XmlEnum("無")] None = 0,
    [XmlEnum("物理")] Physic = 1,
    [XmlEnum("魔法")] Magic = 2,
}
