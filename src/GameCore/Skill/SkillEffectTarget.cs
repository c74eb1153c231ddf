/*
 * Names the side a skill aims at; an ACTIVE damage skill may not aim at Player.
 */
using System.Xml.Serialization;

namespace GameCore.SkillGameCore;

public enum SkillEffectTarget : byte
{
    [XmlEnum("我方")] Player = 0,
    [XmlEnum("敵方")] Enemy = 1,
    [XmlEnum("不分敵我")] All = 2,
}
