/*
 * Tells damage from recovery; SkillSetting derives IsAtk, IsCure and IsBuff from it.
 */
using System.Xml.Serialization;

namespace GameCore.SkillGameCore;

public enum AtkType : byte
{
    [XmlEnum("無作用")] None = 0,
    [XmlEnum("傷害")] Dmg = 1,
    [XmlEnum("回復")] Cure = 2,
}
